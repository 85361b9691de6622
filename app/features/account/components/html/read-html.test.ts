import { expect, it } from 'vitest';
import { readHtml } from './read-html';

it.each([
  ['blanks of the source', '<p>\n  One <b>two</b>\n  three </p>\n<p> </p>', [['One ', 'two', ' three']]],
  ['loose text, breaks and headings', 'A<br>\n B<h2>C</h2>D', [['A', '\n', 'B'], ['C'], ['D']]],
  ['entities', '<p>Terms &amp; conditions&nbsp;&lt;1&gt;</p>', [['Terms & conditions\u00a0<1>']]],
  ['what would run', '<script>alert(1)</script><style>p{}</style><p onclick="x()">A</p>', [['A']]],
])('reads %s', (_, html, lines) => {
  const read = readHtml(html).map((block) => block.kind === 'text' && block.runs.map(({ text }) => text));
  expect(read).toEqual(lines);
});

it('reads looks, links, nested lists and tables', () => {
  const text = (runs: object[]) => ({ kind: 'text', runs });
  expect(
    readHtml(
      `<p><i>See <a href="/faq"><b>this</b></a></i></p><ol><li>A</li><ul><li>B</li></ul></ol>
       <table><tbody><tr><th>Size</th><td>L</td></tr></tbody></table><img src="javascript:x"><hr>`,
    ),
  ).toEqual([
    text([
      { text: 'See ', italic: true },
      { text: 'this', italic: true, bold: true, link: '/faq' },
    ]),
    {
      kind: 'list',
      ordered: true,
      items: [[text([{ text: 'A' }])], [{ kind: 'list', ordered: false, items: [[text([{ text: 'B' }])]] }]],
    },
    {
      kind: 'table',
      rows: [
        [
          { isHeader: true, blocks: [text([{ text: 'Size', bold: true }])] },
          { isHeader: false, blocks: [text([{ text: 'L' }])] },
        ],
      ],
    },
    { kind: 'line' },
  ]);
});
