/*
 * Makes the PDF files that seeds refer to, each on its first request. Typed papers go from HTML
 * through `print`, which joins one page for each text, and `signedNotice` first puts a handwritten
 * name into its HTML. `scan` takes another way: its pages are pictures of handwriting without any
 * text to select, stored lying down. `drawPdfFile` finds the maker by name and keeps its promise,
 * so a file is made once as long as the process runs.
 */
import { degrees } from '@cantoo/pdf-lib';
import sharp from 'sharp';
import { writePdf } from '../../core/pdf';
import { writeByHand } from '../documents/handwriting';

const line = (label: string) => `<td><p><br><br>____________________________<br>${label}</p></td>`;
const signatures = `<table><tbody><tr>${line('Landlord, signature')}${line('Date')}</tr><tr>${line('Tenant, signature')}${line('Date')}</tr></tbody></table>`;
const clause = (title: string, text: string) => `<h3>${title}</h3><p>${text}</p>`;

/**
 * Each entry becomes exactly one page. `print` takes over only the first page of what an entry
 * fills, so a clause that no longer fits has to move to the next entry.
 */
const lease = [
  `<h1>Residential lease</h1>
  <p>Between the landlord and the tenant, for the home at the address below.</p>
  ${clause('1. The home', 'Address: ______________________________________________')}
  ${clause('2. Furniture', 'The home is let&nbsp;&nbsp;&nbsp;&nbsp;&nbsp;&nbsp;&nbsp;furnished&nbsp;&nbsp;&nbsp;&nbsp;&nbsp;&nbsp;&nbsp;unfurnished.')}
  ${clause('3. Rent', 'The rent is paid in advance, on the first day of each month, to the account that the landlord names.')}
  ${clause('4. Deposit', 'The landlord holds the deposit, and gives it back within 30 days after the end of the lease, less the cost of damage.')}`,
  `${clause('5. Use', 'The home is let for living only. The tenant may not sublet it, in whole or in part, without written consent.')}
  ${clause('6. Repairs', 'The tenant reports damage without delay. The landlord has it mended within a reasonable time.')}
  ${clause('7. Pets', 'Small animals that live in a cage or a tank are welcome. All others need written consent.')}
  ${clause('8. Keys', 'The tenant has received _________ keys, and returns all of them on the last day.')}`,
  `${clause('9. Entire agreement', 'This document and its annexes hold all that was agreed. Changes need the written form.')}<h3>Signatures</h3>${signatures}`,
];

const notice = [
  `<h1>Notice of entry</h1><p>To the tenants of: ______________________________________________</p>
  <p>We will enter the home on ______________________ to look at the heating. Somebody of us rings first.</p>
  <p>Nobody needs to be there. If another day suits you better, please call us.</p>${signatures}`,
];

const water = `<h1>Water is turned off</h1><p>The plumbers work on the main pipe next Tuesday. There is no water between 9 a.m. and noon.</p>
  <p>Please keep some in the kitchen, and close all taps.</p><p>Marcus Reed</p>`;

/** With the signature of the tenant. */
async function signedNotice(): Promise<Buffer> {
  // The picture goes into the HTML as a data address, so the page needs no file beside it.
  const drawn = await writeByHand('Ethan Brooks');
  const signature = `<img height="48" src="data:image/png;base64,${drawn.toString('base64')}">`;
  return print([
    `<h1>Smoke detectors</h1><p>There is a new smoke detector in each room. They are tested once a month, with the button in the middle.</p>
    <p>Whoever hears a short tone once a minute tells the landlord: the battery is nearly empty.</p>
    <h3>Signatures</h3><table><tbody><tr><td>Olivia Bennett</td><td></td></tr><tr><td>Ethan Brooks</td><td>${signature}</td></tr></tbody></table>`,
  ]);
}

async function print(pages: readonly string[]): Promise<Buffer> {
  const { PDFDocument } = await import('@cantoo/pdf-lib');
  const file = await PDFDocument.create();
  for (const page of pages) {
    // A page belongs to the document it was made in, and pdf-lib refuses to add it to another one:
    // it has to be copied first.
    const [copy] = await file.copyPages(await PDFDocument.load(await writePdf(page)), [0]);
    file.addPage(copy);
  }
  return Buffer.from(await file.save());
}

/**
 * One list for each page, one entry for each handwritten line.
 */
const written = [
  ['House rules of Maple Court', 'No music after ten', 'The bicycles stand in the yard', 'Bins go out on Monday', 'Read, and agreed:'],
  ['The laundry', 'One day a week for each home', 'Clean the filter, please', 'Initials:'],
];

/** Scanners take pages as they come, and write into the file how far they are turned. */
async function scan(): Promise<Buffer> {
  const { PDFDocument } = await import('@cantoo/pdf-lib');
  const file = await PDFDocument.create();
  const [width, height] = [612, 792];
  for (const lines of written) {
    // The lines are written at the same time, yet `Promise.all` gives them back in their order,
    // which decides how far down each one stands.
    const texts = await Promise.all(
      lines.map((words) => writeByHand(words).then((picture) => sharp(picture).resize({ height: 90 }).toBuffer())),
    );
    // Two pixels for each point of the page, so 1224 by 1584. Five lines end at 120 + 170 * 4 + 90
    // = 890, well above the lower edge.
    const sheet = sharp({ create: { width: 2 * width, height: 2 * height, channels: 3, background: '#faf8f2' } });
    const upright = await sheet
      .composite(texts.map((input, index) => ({ input, left: 90, top: 120 + 170 * index })))
      .png()
      .toBuffer();
    // The finished sheet is read anew before it is turned: within one pipeline sharp turns the
    // picture before it lays others on it, and the lines would stay upright on a turned sheet.
    const picture = await file.embedJpg(await sharp(upright).rotate(-90).jpeg({ quality: 70 }).toBuffer());
    // The page is 792 wide and 612 high, with the picture turned to the left. The 90 degrees
    // written into the page turn it back to the right, so a reader that heeds them shows it
    // upright.
    const page = file.addPage([height, width]);
    page.drawImage(picture, { width: height, height: width });
    page.setRotation(degrees(90));
  }
  return Buffer.from(await file.save());
}

/** Files that belong to seeds, by the names of their contents. */
const files: Readonly<Record<string, () => Promise<Buffer>>> = {
  'lease.pdf': () => print(lease),
  'notice.pdf': () => print(notice),
  'scan.pdf': scan,
  'signed-notice.pdf': signedNotice,
  'water.pdf': () => print([water]),
};
/**
 * Holds promises and not finished files, so that a second request during the drawing waits for the
 * first one.
 */
const drawn = new Map<string, Promise<Buffer>>();

/** Made when it is first looked at. Nothing for any other name. */
export function drawPdfFile(name: string): Promise<Buffer> | undefined {
  // Only own keys count: a name such as "constructor" would otherwise find what every object
  // inherits.
  const draw = Object.hasOwn(files, name) ? files[name] : undefined;
  if (draw && !drawn.has(name)) drawn.set(name, draw());
  return drawn.get(name);
}
