import { StyleSheet, View } from 'react-native';
import { AccordionListItem, T } from '#/components/basic';
import type { FaqEntry } from '#/core/records';
import { Colors } from '#/theme/colors';
import { moderateScale } from '#/theme/scale';
import { Typography } from '#/theme/typography';

interface PagesAccordionProps {
  heading: string;
  data: FaqEntry[];
}

/** The questions of one topic with their answers, folded away at first. */
export function PagesAccordion({ heading, data }: PagesAccordionProps) {
  return (
    <AccordionListItem
      title={heading}
      titleContainerStyle={styles.heading}
      innerBodyContainerStyle={styles.body}
    >
      {data.map(({ question, answer }, index) => (
        <View key={index} style={styles.entry}>
          <T title={question} textStyle={[Typography.style.standardBold(), styles.text]} />
          <T title={answer} textStyle={[Typography.style.standardU(), styles.text]} />
        </View>
      ))}
    </AccordionListItem>
  );
}

const styles = StyleSheet.create({
  heading: { height: undefined, minHeight: 54, paddingHorizontal: 20, marginBottom: 0 },
  body: { gap: 20, padding: 20, backgroundColor: Colors.lightGrey },
  entry: { gap: 6 },
  text: { lineHeight: moderateScale(23) },
});
