import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, Text, View, type TextStyle } from 'react-native';
import { Image } from '#/components/basic';
import { openLink } from '#/core/navigation/open-link';
import { useLanguage } from '#/i18n/use-translation';
import { textStart } from '#/platform/direction';
import { largestLetters, limitedLine } from '#/platform/letter-size';
import { Colors } from '#/theme/colors';
import { moderateScale } from '#/theme/scale';
import { Typography } from '#/theme/typography';
import { readHtml, type Block, type Run } from './read-html';

interface HtmlViewProps {
  html: string;
  /** Sets lines that begin with a span off from the edge. */
  spanIndent?: number;
}

/** Draws a page of the server with the app's own views. */
export default function HtmlView({ html, spanIndent }: HtmlViewProps) {
  return <Blocks blocks={readHtml(html)} spanIndent={spanIndent} />;
}

function Blocks({ blocks, spanIndent }: { blocks: Block[]; spanIndent?: number }) {
  const inside = (inner: Block[]) => <Blocks blocks={inner} spanIndent={spanIndent} />;
  return (
    <View style={styles.blocks}>
      {blocks.map((block, index) => (
        // The page is read anew as a whole, so a block's place names it.
        <OneBlock key={index} block={block} inside={inside} spanIndent={spanIndent} />
      ))}
    </View>
  );
}

interface OneBlockProps {
  block: Block;
  inside: (blocks: Block[]) => ReactNode;
  spanIndent?: number;
}

function OneBlock({ block, inside, spanIndent }: OneBlockProps) {
  switch (block.kind) {
    case 'text':
      return <Line runs={block.runs} heading={block.heading} spanIndent={spanIndent} />;
    case 'list':
      return block.items.map((item, index) => (
        <View key={index} style={styles.item}>
          <Line runs={[{ text: block.ordered ? `${index + 1}.` : '•' }]} />
          <View style={styles.itemBody}>{inside(item)}</View>
        </View>
      ));
    case 'quote':
      return <View style={styles.quote}>{inside(block.blocks)}</View>;
    case 'table':
      return (
        <ScrollView horizontal contentContainerStyle={styles.tableArea}>
          <View style={styles.table}>
            {block.rows.map((row, index) => (
              <View key={index} style={styles.tableRow}>
                {row.map((cell, column) => (
                  <View key={column} style={[styles.cell, cell.isHeader && styles.headerCell]}>
                    {inside(cell.blocks)}
                  </View>
                ))}
              </View>
            ))}
          </View>
        </ScrollView>
      );
    case 'image':
      return (
        <Image source={block.source} alt={block.alt} style={[styles.image, { aspectRatio: block.ratio }]} />
      );
    case 'line':
      return <View style={styles.line} />;
  }
}

function Line({ runs, heading, spanIndent }: { runs: Run[]; heading?: number; spanIndent?: number }) {
  const fontFamily = Typography.fonts[useLanguage()];
  const size = moderateScale(heading ? Math.max(24 - 2 * heading, 16) : 16);
  const look: TextStyle = { fontFamily, fontSize: size, lineHeight: size * 1.5, color: Colors.textColor };
  return (
    <Text
      role={heading ? 'heading' : undefined}
      maxFontSizeMultiplier={largestLetters}
      style={[
        look,
        limitedLine(look.lineHeight),
        textStart,
        heading !== undefined && Typography.weights.boldU(),
        runs[0].span && { marginStart: spanIndent },
      ]}
    >
      {runs.map((run, index) => (
        <RunText key={index} run={run} />
      ))}
    </Text>
  );
}

function RunText({ run: { text, bold, italic, underlined, struck, link } }: { run: Run }) {
  const lines = [(underlined || link) && 'underline', struck && 'line-through'].filter(Boolean).join(' ');
  return (
    <Text
      role={link ? 'link' : undefined}
      style={[
        bold && Typography.weights.boldU(),
        italic && { fontStyle: 'italic' },
        lines !== '' && { textDecorationLine: lines as TextStyle['textDecorationLine'] },
        link !== undefined && { color: Colors.linkColor },
      ]}
      onPress={link ? () => void openLink(link) : undefined}
    >
      {text}
    </Text>
  );
}

const styles = StyleSheet.create({
  blocks: { gap: 12 },
  item: { flexDirection: 'row', gap: 8, paddingStart: 8 },
  itemBody: { flex: 1 },
  quote: { paddingStart: 12, borderStartWidth: 3, borderColor: Colors.mediumGrey },
  // A wide table is scrolled by itself, so that the text beside it stays in view.
  tableArea: { minWidth: '100%' },
  table: { flexGrow: 1, borderTopWidth: 1, borderStartWidth: 1, borderColor: Colors.mediumGrey },
  tableRow: { flexDirection: 'row' },
  cell: {
    flexGrow: 1,
    flexBasis: 110,
    padding: 10,
    borderBottomWidth: 1,
    borderEndWidth: 1,
    borderColor: Colors.mediumGrey,
  },
  headerCell: { backgroundColor: Colors.lightGrey },
  image: { width: '100%', borderRadius: 5 },
  line: { height: 1, backgroundColor: Colors.mediumGrey },
});
