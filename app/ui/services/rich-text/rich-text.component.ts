import { ChangeDetectionStrategy, Component, ViewEncapsulation, input } from '@angular/core';
import { RichTextPipe } from './rich-text.pipe';

/** A text from the rich-text editor, looking as it did there. */
@Component({
  selector: 'rich-text',
  changeDetection: ChangeDetectionStrategy.OnPush,
  // The markup inside comes without the marks by which Angular scopes styles.
  encapsulation: ViewEncapsulation.None,
  imports: [RichTextPipe],
  template: `<div class="m-rich-text" [innerHTML]="text() | richText"></div>`,
  styleUrl: './rich-text.css',
})
export class RichTextComponent {
  readonly text = input.required<string | null | undefined>();
}
