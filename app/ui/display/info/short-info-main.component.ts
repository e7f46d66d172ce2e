import { NgTemplateOutlet } from '@angular/common';
import { ChangeDetectionStrategy, Component, type TemplateRef, ViewEncapsulation, contentChild, input } from '@angular/core';
import { AlignType } from '../../forms/options/align-type.options';

/** The frame of a short block about somebody: its parts are the templates `#image`, `#title` and `#subtitle`. */
@Component({
  selector: 'short-info-main',
  changeDetection: ChangeDetectionStrategy.OnPush,
  // Avatars and titles belong to the templates that fill it.
  encapsulation: ViewEncapsulation.None,
  imports: [NgTemplateOutlet],
  host: { class: 'short-info-main', '[class]': 'align()' },
  templateUrl: './short-info-main.component.html',
  styleUrl: './short-info-main.component.css',
})
export class ShortInfoMainComponent {
  readonly align = input<`${AlignType}`>(AlignType.Horizontal);

  protected readonly image = contentChild<TemplateRef<unknown>>('image');
  protected readonly title = contentChild<TemplateRef<unknown>>('title');
  protected readonly subtitle = contentChild<TemplateRef<unknown>>('subtitle');
}
