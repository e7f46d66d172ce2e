/** What is known of a chosen file. An old input tells no more than a made-up path. */
export class FileDescriptor {
  readonly name: string;
  readonly type: string;
  readonly size: number | null;
  readonly lastModifiedDate: Date | null;

  constructor(source: File | HTMLInputElement) {
    if (source instanceof File) {
      const date = source.lastModified ?? (source as { lastModifiedDate?: Date }).lastModifiedDate;
      this.name = source.name;
      this.type = source.type;
      this.size = source.size;
      this.lastModifiedDate = date === undefined ? null : new Date(date);
    } else {
      this.name = source.value.slice(Math.max(source.value.lastIndexOf('/'), source.value.lastIndexOf('\\')) + 1);
      this.type = `like/${source.value.slice(source.value.lastIndexOf('.') + 1).toLowerCase()}`;
      this.size = null;
      this.lastModifiedDate = null;
    }
  }
}
