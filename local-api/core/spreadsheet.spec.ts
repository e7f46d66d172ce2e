import { CFB, type WorkSheet, read, utils, write } from '@e965/xlsx';
import { asDay, readSheet, writeSheet } from './spreadsheet';

const MOST = 500;

function file(sheet: WorkSheet, bookType: 'xlsx' | 'biff8' | 'biff5' = 'xlsx'): Buffer {
  return write(utils.book_new(sheet, 'Homes'), { bookType, type: 'buffer' });
}

it.each<[string, Buffer]>([
  ['semicolons, an empty line and a mark of its encoding', Buffer.from('\ufeffName; Zip\r\n"Café; ""One""";02134\r\n;\r\n')],
  ['commas', Buffer.from('Name,Zip\n"Café; ""One""",02134')],
  ['tabs and wide letters', Buffer.from('\ufeffName\tZip\n"Café; ""One"""\t02134', 'utf16le')],
  ['the code page of western Europe', Buffer.from('Name;Zip\n"Café; ""One""";02134', 'latin1')],
])('reads a csv file with %s', (_what, content) => {
  expect(readSheet(content, 'csv', MOST)).toEqual({
    titles: ['Name', 'Zip'],
    rows: [
      ['Name', 'Zip'],
      ['Café; "One"', '02134'],
    ],
  });
});

it.each(['xlsx', 'biff8', 'biff5'] as const)('reads dates, numbers and empty columns of %s', (kind) => {
  const sheet = utils.aoa_to_sheet([['Name', null, 'Built', 'Rent'], ['Cafe', 'x', 44927, 1250.5], [], [null, null, null, 0]]);
  sheet['C2'].z = 'd-mmm-yy';
  const { titles, rows } = readSheet(file(sheet, kind), 'xlsx', MOST);
  expect(titles).toEqual(['Name', null, 'Built', 'Rent']);
  expect(rows.slice(1)).toEqual([
    ['Cafe', 'x', '01/01/2023', '1250.5'],
    [null, null, null, '0'],
  ]);
});

it('finds the titles below a heading of the table, and those that stand below a common one', () => {
  const sheet = utils.aoa_to_sheet([
    ['My homes'],
    ['Home', 'Address', null, 'Rent'],
    [null, 'Street', 'City'],
    ['Attic', '1 Elm St', 'Boston', '900'],
  ]);
  sheet['!merges'] = ['A1:D1', 'A2:A3', 'B2:C2', 'D2:D3'].map(utils.decode_range);
  const { titles, rows } = readSheet(file(sheet), 'xlsx', MOST);
  expect(titles).toEqual(['Home', 'Street', 'City', 'Rent']);
  expect(rows.slice(1)).toEqual([['Attic', '1 Elm St', 'Boston', '900']]);

  // A title over two columns, with the first home right below it.
  const plain = utils.aoa_to_sheet([
    ['Home', 'Address'],
    ['Attic', '1 Elm St', 'Boston'],
  ]);
  plain['!merges'] = [utils.decode_range('B1:C1')];
  expect(readSheet(file(plain), 'xlsx', MOST)).toMatchObject({ titles: ['Home', 'Address', null], rows: { length: 2 } });
});

it('looks for the table behind an empty sheet and below a line with a single text, and shows the zeros in front of a number', () => {
  const homes = utils.aoa_to_sheet([['My homes'], [], ['Home', 'Zip', 'Whole zip', 'Rent'], ['Attic', 2108, 21081234, 900.5], ['Cellar']]);
  for (const [address, z] of Object.entries({ B4: '00000', C4: '00000\\-0000', D4: '0' })) homes[address].z = z;
  const book = utils.book_new({}, 'Sheet 1');
  utils.book_append_sheet(book, homes, 'Homes');
  expect(readSheet(write(book, { bookType: 'xlsx', type: 'buffer' }), 'xlsx', MOST).rows).toEqual([
    ['Home', 'Zip', 'Whole zip', 'Rent'],
    ['Attic', '02108', '02108-1234', '900.5'],
    ['Cellar', null, null, null],
  ]);

  const column = [['Name'], ['Attic'], ['Cellar', 'damp'], ['Shed']];
  expect(readSheet(file(utils.aoa_to_sheet(column)), 'xlsx', MOST)).toMatchObject({ titles: ['Name', null], rows: { length: 4 } });
});

it.each([
  ['4/8/1991', '04/08/1991'],
  ['4/18/91', '04/18/1991'],
  ['12/31/26', '12/31/1926'],
  ['6/1/26', '06/01/2026'],
  ['33346', '04/18/1991'],
  ['spring', 'spring'],
])('reads the day "%s"', (text, day) => expect(asDay(text, '2026-06-15')).toBe(day));

it.each(['csv', 'xlsx'] as const)('keeps text in %s text, and reads it back as it was', (format) => {
  const rows = [
    ['Name', 'Balance'],
    ['=1+1', -12.5],
    ['+12125550100', 0],
    ['@all', null],
    ['-', 3],
  ];
  const content = writeSheet(rows, format);
  const { Sheets, SheetNames } = read(content);
  const cells = Object.entries(Sheets[SheetNames[0]!]!).filter(([address]) => /^A[2-5]$/.test(address));
  expect(cells.map(([, { t, f }]) => [t, f])).toEqual(Array(4).fill(['s', undefined]));
  expect(readSheet(content, format, MOST).rows).toEqual(rows.map((row) => row.map((cell) => (cell === null ? null : String(cell)))));
});

it('refuses a small file that unpacks to a huge one', () => {
  const book = CFB.read(file(utils.aoa_to_sheet([['Name']])), { type: 'buffer' });
  const content = Buffer.alloc(101_000_000, ' ');
  Object.assign(CFB.find(book, '/xl/worksheets/sheet1.xml'), { content, size: content.length });
  const small = CFB.write(book, { fileType: 'zip', compression: true, type: 'buffer' });
  expect(small.length).toBeLessThan(1_000_000);
  expect(() => readSheet(small, 'xlsx', MOST)).toThrow('larger');
});
