import { isTag, isText, type ChildNode, type Element } from 'domhandler';
import { parseDocument } from 'htmlparser2';

/** A stretch of text in one look. */
export interface Run {
  text: string;
  bold?: boolean;
  italic?: boolean;
  underlined?: boolean;
  struck?: boolean;
  link?: string;
  /** Stands in a span. */
  span?: boolean;
}
type Look = Omit<Run, 'text'>;

interface Cell {
  isHeader: boolean;
  blocks: Block[];
}
export type Block =
  | { kind: 'text'; runs: Run[]; heading?: number }
  | { kind: 'list'; ordered: boolean; items: Block[][] }
  | { kind: 'quote'; blocks: Block[] }
  | { kind: 'table'; rows: Cell[][] }
  | { kind: 'image'; source: string; alt: string; ratio: number }
  | { kind: 'line' };

const looks: Partial<Record<string, Look>> = {
  b: { bold: true },
  strong: { bold: true },
  th: { bold: true },
  i: { italic: true },
  em: { italic: true },
  u: { underlined: true },
  ins: { underlined: true },
  s: { struck: true },
  del: { struck: true },
  span: { span: true },
};

/** Nothing of these is text for a reader. */
const skipped = new Set(
  'head script style template noscript iframe object svg math select textarea'.split(' '),
);
/** Tags inside a line; any other begins a new one. */
const inline = new Set(
  'a abbr b bdi bdo big cite code del em font i ins kbd label mark q s small span strong sub sup u'.split(
    ' ',
  ),
);

/** Drops the blanks that only lay the source out, and what comes out empty. */
function tidy(runs: Run[]): Run[] {
  const kept: Run[] = [];
  for (const run of runs) {
    const before = kept.at(-1)?.text ?? '\n';
    const text = /\s$/.test(before) ? run.text.replace(/^ /, '') : run.text;
    if (text) kept.push({ ...run, text });
  }
  while (kept.length > 0) {
    const last = kept[kept.length - 1];
    last.text = last.text.trimEnd();
    if (last.text) break;
    kept.pop();
  }
  return kept;
}

const childrenOf = (element: Element, ...names: string[]) =>
  element.children.filter((child): child is Element => isTag(child) && names.includes(child.name));

function tableOf(table: Element, look: Look): Block {
  const rows = [table, ...childrenOf(table, 'thead', 'tbody', 'tfoot')].flatMap((part) =>
    childrenOf(part, 'tr'),
  );
  return {
    kind: 'table',
    rows: rows.map((row) =>
      childrenOf(row, 'td', 'th').map((cell) => ({
        isHeader: cell.name === 'th',
        blocks: blocksOf(cell.children, { ...look, ...looks[cell.name] }),
      })),
    ),
  };
}

function imageOf({ attribs: { src = '', alt = '', width, height } }: Element): Block | undefined {
  if (!/^https?:/i.test(src)) return undefined;
  return { kind: 'image', source: src, alt, ratio: Number(width) / Number(height) || 16 / 9 };
}

/** A tag that is more than a paragraph. */
function specialBlock(element: Element, look: Look): Block | undefined {
  switch (element.name) {
    case 'ul':
    case 'ol':
      return {
        kind: 'list',
        ordered: element.name === 'ol',
        // Editors put a nested list beside its item as often as into it.
        items: element.children
          .filter(isTag)
          .map((item) => blocksOf(item.name === 'li' ? item.children : [item], look)),
      };
    case 'table':
      return tableOf(element, look);
    case 'blockquote':
      return { kind: 'quote', blocks: blocksOf(element.children, look) };
    case 'hr':
      return { kind: 'line' };
    case 'img':
      return imageOf(element);
    default:
      return undefined;
  }
}

function blocksOf(nodes: ChildNode[], outerLook: Look): Block[] {
  const blocks: Block[] = [];
  let runs: Run[] = [];
  const endLine = (heading?: number) => {
    const line = tidy(runs);
    if (line.length > 0) blocks.push({ kind: 'text', runs: line, heading });
    runs = [];
  };

  const read = (node: ChildNode, look: Look) => {
    if (isText(node)) runs.push({ ...look, text: node.data.replace(/[ \t\r\n\f]+/g, ' ') });
    if (!isTag(node) || skipped.has(node.name)) return;
    const { name, attribs, children } = node;
    if (name === 'br') {
      runs.push({ text: '\n' });
      return;
    }
    const ownLook = { ...look, ...looks[name], ...(name === 'a' && attribs.href && { link: attribs.href }) };
    if (inline.has(name)) {
      children.forEach((child) => read(child, ownLook));
      return;
    }
    endLine();
    const special = specialBlock(node, ownLook);
    if (special) blocks.push(special);
    else if (name !== 'img') {
      children.forEach((child) => read(child, ownLook));
      endLine(/^h[1-6]$/.test(name) ? Number(name[1]) : undefined);
    }
  };

  nodes.forEach((node) => read(node, outerLook));
  endLine();
  return blocks;
}

/** Reads a page into plain records. Nothing in it is run, and no attribute but addresses is looked at. */
export const readHtml = (html: string): Block[] => blocksOf(parseDocument(html).children, {});
