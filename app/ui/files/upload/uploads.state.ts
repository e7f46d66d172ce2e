/*
 * Keeps the uploaded files of each field in an NGXS state, as lists under a key made of file type
 * and uploader id. Components and services dispatch the four actions through UploadsStore, and the
 * handlers replace the list under the key concerned. Reading goes through the same key, so the
 * validation of a field sees just the files of its own uploader and type.
 */
import { Injectable } from '@angular/core';
import type { StoredFile } from '@app/core/model/stored-file';
import { storeWith } from '@app/core/store-with';
import { Action, Selector, State, type StateContext } from '@ngxs/store';

export class SetUploadedFiles {
  static readonly type = '[Uploads] Set uploaded files';
  constructor(
    readonly uploaderId: string,
    readonly files: readonly StoredFile[],
  ) {}
}

export class AddUploadedFile {
  static readonly type = '[Uploads] Add uploaded file';
  constructor(
    readonly uploaderId: string,
    readonly file: StoredFile,
  ) {}
}

export class RemoveUploadedFile {
  /**
   * Type finds the list and token finds the file in it, so a caller needs no complete record.
   */
  static readonly type = '[Uploads] Remove uploaded file';
  constructor(
    readonly uploaderId: string,
    readonly file: Pick<StoredFile, 'type' | 'token'>,
  ) {}
}

export class ClearUploadedFiles {
  static readonly type = '[Uploads] Clear uploaded files';
  constructor(
    readonly uploaderId: string,
    readonly fileType: number,
  ) {}
}

/** By uploader and type. */
export type Uploads = Readonly<Record<string, readonly StoredFile[]>>;

type Context = StateContext<Uploads>;

/** What each upload field holds, so that limits count what is there already. */
@State<Uploads>({ name: 'uploads', defaults: {} })
@Injectable()
export class UploadsState {
  @Selector()
  static getUploads(uploads: Uploads): Uploads {
    return uploads;
  }

  static getId(uploaderId: string, fileType: number): string {
    // Type 7 of uploader "lease" gives "7lease". Reads and writes have to build the key here, or
    // they miss each other.
    return `${fileType}${uploaderId}`;
  }

  @Action(SetUploadedFiles)
  setUploadedFiles({ patchState }: Context, { uploaderId, files }: SetUploadedFiles): void {
    // Groups the files by their own type, one key for each. A type that doesn't occur keeps its
    // former list, and an empty list of files changes nothing; emptying a type takes
    // ClearUploadedFiles.
    const types = [...new Set(files.map(({ type }) => type))];
    patchState(Object.fromEntries(types.map((type) => [UploadsState.getId(uploaderId, type), files.filter((file) => file.type === type)])));
  }

  @Action(AddUploadedFile)
  addUploadedFile(context: Context, { uploaderId, file }: AddUploadedFile): void {
    change(context, UploadsState.getId(uploaderId, file.type), (files) => [...files, file]);
  }

  @Action(RemoveUploadedFile)
  removeUploadedFile(context: Context, { uploaderId, file }: RemoveUploadedFile): void {
    // Compares tokens, not ids; an unknown token leaves the same files in place.
    change(context, UploadsState.getId(uploaderId, file.type), (files) => files.filter(({ token }) => token !== file.token));
  }

  @Action(ClearUploadedFiles)
  clearUploadedFiles(context: Context, { uploaderId, fileType }: ClearUploadedFiles): void {
    change(context, UploadsState.getId(uploaderId, fileType), () => []);
  }
}

function change({ getState, patchState }: Context, key: string, next: (files: readonly StoredFile[]) => readonly StoredFile[]): void {
  // patchState merges at the top level, so other fields keep their lists. `next` has to return a
  // new list and leave the old one untouched, as it is part of the state; a key not yet there
  // starts as an empty list.
  patchState({ [key]: next(getState()[key] ?? []) });
}

/** The store, which has that part from the first upload field on. */
@Injectable({ providedIn: 'root' })
export class UploadsStore {
  private readonly store = storeWith(UploadsState);

  dispatch(action: object): void {
    this.store.dispatch(action);
  }

  getFiles(uploaderId: string, fileType: number): readonly StoredFile[] {
    // A field that has stored nothing yet gets an empty list, so callers can count without a
    // check.
    return this.store.selectSnapshot(UploadsState.getUploads)[UploadsState.getId(uploaderId, fileType)] ?? [];
  }
}
