export class FormFilesHelper {
  /** JSON:API records have texts as ids, and forms send numbers. */
  static getFormFiles<File extends { id: number | string }>(files: readonly File[]): (Omit<File, 'id'> & { id: number })[] {
    return files.map((file) => ({ ...file, id: Number(file.id) }));
  }
}
