/*
 * Offers a form field for several pictures, with a count, a limit and a tile for adding more. Its
 * main work is to keep the field's value and the file subject of its own upload group in step. An
 * effect carries a new value to the group, and a subscription carries an order made in the gallery
 * back through the inherited `change`. Both sides compare array references, which stops the two
 * from calling each other forever.
 */
import { ChangeDetectionStrategy, Component, booleanAttribute, effect, inject, input, untracked } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import type { StoredFile } from '@app/core/model/stored-file';
import { provideControl } from '../../forms/controls/kit-control-base';
import { MultipleUploadBase } from '../fields/multiple-upload-base';
import { UploadGroupDirective } from '../fields/upload-group.directive';
import { UploadListDirective } from '../fields/upload-list.directive';
import { UploadZoneComponent } from '../fields/upload-zone.component';
import { FileDeleteActionService } from '../list/file-delete-action.service';
import { GalleryUploadComponent } from './gallery-upload.component';

/** A field for pictures in an order. */
@Component({
  selector: 'upload-gallery',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [GalleryUploadComponent, UploadListDirective, UploadZoneComponent],
  hostDirectives: [UploadGroupDirective],
  providers: [provideControl(() => UploadGalleryComponent)],
  host: { '[class.required]': 'required' },
  template: `
    <header>
      <span class="pkl-label">{{ label() }}</span>
      <span i18n>{{ files().length }} of {{ limit() }}</span>
    </header>
    <gallery-upload uploadList [columns]="columns()" [isCustomDeleteRequest]="removesOnSave()" (removeClick)="remove($event.file)">
      @if (isShowUploadZone()) {
        <div class="gallery-item">
          <upload-zone [field]="$any(this)">
            @if (addText(); as text) {
              <span class="add"><i aria-hidden="true" class="ri-add-circle-line"></i>{{ text }}</span>
            } @else {
              <i aria-hidden="true" class="ri-add-line"></i><span class="visually-hidden" i18n>Add pictures</span>
            }
          </upload-zone>
        </div>
      }
    </gallery-upload>
    @if (isShowError && errorMessage) {
      <p class="pkl-error" data-test="required-field-error" [id]="errorId">{{ errorMessage }}</p>
    }
  `,
  styles: `
    :host {
      display: block;
      min-width: 0;
    }

    :host(.required) .pkl-label::after {
      color: var(--danger);
      content: ' *';
    }

    header {
      display: flex;
      justify-content: space-between;
      color: var(--muted);
      font-size: var(--text-sm);
    }

    .gallery-item {
      width: var(--width);
      padding: 0 5px 10px;
    }

    upload-zone {
      aspect-ratio: 1;
    }

    i {
      color: var(--ink);
      font-size: 20px;
    }

    .add {
      display: grid;
      justify-items: center;
      color: var(--brand-active);
      font-weight: 560;

      i {
        color: inherit;
      }
    }
  `,
})
export class UploadGalleryComponent extends MultipleUploadBase {
  readonly label = input('');
  /**
   * Passed on to the gallery, which turns it into the `--width` that the tile of the upload zone
   * reads as well.
   */
  readonly columns = input(4);
  /** Stands in the tile that takes more pictures, where there is room. */
  readonly addText = input('');
  /** Whoever leaves the form unsaved still has what was deleted in it. */
  readonly removesOnSave = input(false, { transform: booleanAttribute });

  private readonly fileDeleteActionService = inject(FileDeleteActionService);
  /**
   * The group is a host directive of this component, so two galleries in one form do not share
   * files.
   */
  private readonly group = inject(UploadGroupDirective, { self: true });

  constructor() {
    super();
    // Covers values that come from outside, such as one written by the form.
    effect(() => {
      const files = this.files();
      // `next` runs the subscriber below at once, and that reads signals. Without `untracked`
      // those reads would become dependencies of this effect.
      untracked(() => this.group.files$.value !== files && this.group.files$.next(files));
    });
    // Put in another order, or one deleted.
    this.group.files$.pipe(takeUntilDestroyed()).subscribe((files) => {
      // An array that already is the value is only an echo of the effect. An empty one counts only
      // if the field holds files: it clears a field with two pictures, but does not mark an empty
      // field as changed.
      if (files !== this.value() && (files.length || this.files().length)) this.change(files);
    });
  }

  override ngOnInit(): void {
    // The base class finishes its own set-up before its uploader is handed to the group.
    super.ngOnInit();
    this.group.bind(this.uploader);
  }

  protected async remove({ token }: StoredFile): Promise<void> {
    // Only the question is asked here. No request to delete is sent; the file just leaves the
    // value.
    const isConfirmed = await this.fileDeleteActionService.confirm($localize`Are you sure you want to delete this file?`);
    // The files are read after the answer, so a picture that arrived while the dialog was open is
    // kept. The token finds the right one even if the order has changed.
    if (isConfirmed) this.change(this.files().filter((file) => file.token !== token));
  }
}
