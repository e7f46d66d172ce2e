/*
 * Supplies the parts from which a file row is built: a frame, named slots, and two small
 * components for the icon and the size. The slot directives only put a class on their host. The
 * frame's styles are not encapsulated, so they can reach the pieces projected into it.
 */
import { ChangeDetectionStrategy, Component, Directive, ViewEncapsulation, computed, input } from '@angular/core';
import { shortFileSize } from '../engine/format-file-size';

/** The frame of one file. Its pieces find their places by themselves. */
@Component({
  selector: 'file-base, [fileBase]',
  changeDetection: ChangeDetectionStrategy.OnPush,
  encapsulation: ViewEncapsulation.None,
  host: { class: 'file-base', '[class.attachment]': "type() === 'attachment'" },
  template: '<ng-content />',
  styleUrl: './file-slots.css',
})
export class FileBaseComponent {
  /**
   * Only 'attachment' adds a class to the frame; the default look has none.
   */
  readonly type = input<FileItemType>('default');
}

/** An attachment takes one line. */
export type FileItemType = 'default' | 'attachment';

@Directive({ selector: 'file-icon, [fileIcon]', host: { class: 'file-icon' } })
export class FileIconDirective {}

/**
 * The patterns are anchored, so the whole extension has to match: `docx?` takes doc and docx, but
 * not docm. They expect lower case.
 */
const ICONS: readonly (readonly [RegExp, string])[] = [
  [/^pdf$/, 'ri-file-pdf-2-line'],
  [/^(docx?|odt|rtf)$/, 'ri-file-word-line'],
  [/^(xlsx?|ods|csv)$/, 'ri-file-excel-2-line'],
  [/^pptx?$/, 'ri-file-ppt-2-line'],
  [/^txt$/, 'ri-file-text-line'],
  [/^(jpe?g|png|gif|webp)$/, 'ri-image-line'],
  [/^(mp4|mov|m4v|webm)$/, 'ri-film-line'],
];

/** The kind of a file, as a picture. */
@Component({
  selector: 'file-extension',
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `<i aria-hidden="true" [class]="icon()"></i>`,
})
export class FileExtensionComponent {
  readonly extension = input<string | null>();
  /**
   * "JPEG" is lowered to "jpeg" and gets the image icon. An extension that no pattern knows, such
   * as zip, gets the plain file icon.
   */
  protected readonly icon = computed(() => ICONS.find(([kind]) => kind.test(this.extension()?.toLowerCase() ?? ''))?.[1] ?? 'ri-file-line');
}

@Directive({ selector: 'file-name, [fileName]', host: { class: 'file-name' } })
export class FileNameDirective {}

@Directive({ selector: 'file-description, [fileDescription]', host: { class: 'file-description' } })
export class FileDescriptionDirective {}

/**
 * The host carries the description's class, so a size takes the same place in the frame.
 */
@Component({
  selector: 'file-size',
  changeDetection: ChangeDetectionStrategy.OnPush,
  host: { class: 'file-description' },
  template: '{{ text() }}',
})
export class FileSizeComponent {
  readonly size = input.required<number>();
  protected readonly text = computed(() => shortFileSize(this.size()));
}

@Directive({ selector: 'file-actions, [fileActions]', host: { class: 'file-actions' } })
export class FileActionsDirective {}
