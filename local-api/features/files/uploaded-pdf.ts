import { beside } from '../../core/beside';
import { invalid } from '../../core/errors';

/** A file that may not be changed can be filled in all the same, as long as it opens without a password. */
export async function openPdf(content: Uint8Array) {
  const { PDFDocument } = await import('@cantoo/pdf-lib');
  return PDFDocument.load(content, { password: '', updateMetadata: false });
}

type Fault = 'locked' | 'unreadable';

export async function findFault(content: Uint8Array): Promise<Fault | undefined> {
  try {
    const file = await openPdf(content);
    // Some faults show only then.
    return file.getPages().every((page) => page.getWidth() && page.getHeight()) && file.getPageCount() ? undefined : 'unreadable';
  } catch (error) {
    return /password/i.test((error as Error).message) ? 'locked' : 'unreadable';
  }
}

const findFaultBeside = beside(import.meta.filename, findFault);

/** Refuses a PDF on which nobody could place anything. */
export async function checkPdf(name: string, content: Buffer): Promise<void> {
  const fault = await findFaultBeside(content);
  if (fault === 'locked') throw invalid({ file: `${name} is locked with a password. Please save it without one, and upload it again.` });
  if (fault) throw invalid({ file: `${name} is damaged, and can't be read as a PDF. Please save it anew, and upload it again.` });
}
