/*
 * Lists stored files by name, each with a download button and images also with a preview button,
 * below a picture of the first one. A click hands the file and the user's id to the service, which
 * needs both to ask for a link.
 */
import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import type { StoredFile } from '@app/core/model/stored-file';
import { LinkDirective } from '@app/ui/buttons/link.directive';
import { ImageSize } from '@app/ui/services/media/image-size';
import { PrivateFileService } from './private-file.service';

/** Photos of papers: the first is shown, all can be opened. */
@Component({
  selector: 'private-files',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [LinkDirective],
  template: `
    @if (preview(); as url) {
      <img data-test="preview" [alt]="files()[0]!.name" [src]="url" />
    }
    <ul>
      @for (file of files(); track file.id) {
        <li>
          <span>{{ file.name }}</span>
          @if (file.is_image) {
            <button i18n link type="button" (click)="service.preview(userId(), file)">Preview</button>
          }
          <button i18n link type="button" (click)="service.download(userId(), file)">Download</button>
        </li>
      }
    </ul>
  `,
  styles: `
    :host {
      display: grid;
      gap: var(--space-2);
    }

    img {
      display: block;
      width: 232px;
      max-width: 100%;
      border-radius: var(--radius);
    }

    ul {
      margin: 0;
      padding: 0;
      list-style: none;
    }

    li {
      display: flex;
      flex-wrap: wrap;
      gap: var(--space-1) var(--space-4);
      align-items: center;
      min-height: 32px;
    }

    span {
      overflow-wrap: anywhere;
    }
  `,
})
export class PrivateFilesComponent {
  readonly files = input.required<readonly StoredFile[]>();
  readonly userId = input.required<number>();

  protected readonly service = inject(PrivateFileService);
  /**
   * Only the first file counts: if it has no mobile crop, no picture is shown, even if the second
   * has one. An empty list gives undefined as well. The template reads files()[0] for the alt text
   * only when there is a url, so a first file is sure to exist there.
   */
  protected readonly preview = computed(() => this.files()[0]?.sizes?.[ImageSize.CropMobile]?.url);
}
