import { cleanRichText, plainText, readRichText } from './richText'

test.each([
  ['plain text, with its line breaks', 'Fish & chips <3\n2 < 3', 'Fish &amp; chips &lt;3<br>2 &lt; 3'],
  [
    'the editor’s formats',
    '<h2>A</h2>\n<p><b>b</b> <i>c</i><br/>d</p>',
    '<h2>A</h2><p><strong>b</strong> <em>c</em><br>d</p>',
  ],
  [
    'lists whose entries nobody closed',
    '<ul><li>a<ol><li>b</ol><li>c</ul>',
    '<ul><li>a<ol><li>b</li></ol></li><li>c</li></ul>',
  ],
  ['no blanks of an indented markup', '<p>\n  a<br>\n  <b>b</b> c\n  </p>\n  d', '<p>a<br><strong>b</strong> c </p>d'],
  ['the cells of a pasted table', '<table><tr><td>a</td><td>b</td></tr></table>', '<div>a</div><div>b</div>'],
  ['code with its blanks', '<pre>a\n  b</pre>', '<pre>a<br>  b</pre>'],
  [
    'checked links',
    '<a class=x HREF="https://a.ch/?b=1&amp;c" onclick=x()>a</a>',
    '<a href="https://a.ch/?b=1&amp;c">a</a>',
  ],
  [
    'mail and phone links',
    `<a href='mailto:a@b.ch'>a</a><a href=tel:+41>b</a>`,
    '<a href="mailto:a@b.ch">a</a><a href="tel:+41">b</a>',
  ],

  ['no script', 'a<script>alert(1)</script>b', 'ab'],
  ['no script that never ends', 'a<SCRIPT src=//x.ch>alert(1)', 'a'],
  ['no script after an early end', '<style><b></style><b>a</b><script/x>b</script >', '<strong>a</strong>'],
  [
    'no drawings and frames',
    '<svg onload=x()><a href="https://a.ch">a</a></svg><math>b</math><iframe>c</iframe>d',
    'd',
  ],
  ['no handlers', '<img src=x onerror=x()><p onclick="x()" style="position:fixed">a</p>', '<p>a</p>'],
  ['no comments', 'a<!-- <b>b</b> --><!--><![if x]><?xml x?>c', 'ac'],
  ['no tag within a tag', '<scr<script>ipt>a</script><b title="><script>">b</b>', 'ipt&gt;a<strong>b</strong>'],
  ['no markup out of entities', '&lt;script&gt;&#60;b&#x3e;&amp;lt;', '&lt;script&gt;&lt;b&gt;&amp;lt;'],
  ['no tag that never ends', 'a <img src=x onerror="x()"', 'a &lt;img src=x onerror=&quot;x()&quot;'],
  ['no names of the language itself', '<constructor>a</constructor>&constructor;', 'a&amp;constructor;'],
])('cleaned HTML holds %s', (_, html, cleaned) => {
  expect(cleanRichText(html)).toBe(cleaned)
  expect(cleanRichText(cleaned)).toBe(cleaned)
})

test.each([
  'javascript:x()',
  'JaVaScRiPt:x()',
  ' \u0001javascript:x()',
  'java\tscript:x()',
  'java&#10;script:x()',
  'java&Tab;script&colon;x()',
  '&#106;avascript:x()',
  '&#x6A&#x61vascript:x()',
  'vbscript:x()',
  'data:text/html,<script>x()</script>',
  'file:///etc/passwd',
  'blob:https://a.ch/1',
  '//a.ch',
  '/users/sign_out',
  'https&colon;//a.ch',
  '" href="https://a.ch',
])('a link to %j is only its text', address => {
  expect(readRichText(`<a href="${address}">a</a>`)).toEqual(['a'])
})

test('the words alone come line by line', () => {
  expect(plainText('<p>One<br>two</p><p><br></p><ul><li>th<b>ree</b></li><li>four &amp; five</li></ul>')).toBe(
    'One\ntwo\nthree\nfour & five',
  )
  expect(plainText('<p><br></p>')).toBe('')
})

test.each([
  '<div>',
  '<b>',
  '<li>',
  '<ul><li>',
  '<a href="https://a.ch">',
  '<!--',
  '<a ">" ',
  '</p',
  '<svg>',
  '<',
  '&',
  '<p>',
])('a flood of %s neither breaks nor stops the reader', piece => {
  const started = process.cpuUsage()
  cleanRichText(`${piece.repeat(100_000)}a`)
  expect(process.cpuUsage(started).user).toBeLessThan(5_000_000)
})
