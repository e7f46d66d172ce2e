import { ChangeDetectionStrategy, Component } from '@angular/core';
import { EinNumberPipe } from '../../forms/masks/ein-number.pipe';
import { SsnNumberPipe } from '../../forms/masks/ssn-number.pipe';
import { AvatarInitialsPipe } from './avatar-initials.pipe';
import { GenerateHtmlLinkPipe } from './generate-html-link.pipe';
import { NumberWithAbbreviationPipe } from './number-with-abbreviation.pipe';
import { NumberWithSpacesPipe } from './number-with-spaces.pipe';
import { NumberWithSuffixPipe } from './number-with-suffix.pipe';
import { PercentagePipe } from './percentage.pipe';
import { SeeMoreComponent } from './see-more.component';
import { SlugifyPipe } from './slugify.pipe';
import { StripTagsPipe } from './strip-tags.pipe';
import { TruncatePipe } from './truncate.pipe';
import { ViewholderPipe } from './viewholder.pipe';
import { WordsPipe } from './words.pipe';
import { YesNoStubPipe } from './yes-no-stub.pipe';

@Component({
  selector: 'guideline-texts',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    AvatarInitialsPipe,
    EinNumberPipe,
    GenerateHtmlLinkPipe,
    NumberWithAbbreviationPipe,
    NumberWithSpacesPipe,
    NumberWithSuffixPipe,
    PercentagePipe,
    SeeMoreComponent,
    SlugifyPipe,
    SsnNumberPipe,
    StripTagsPipe,
    TruncatePipe,
    ViewholderPipe,
    WordsPipe,
    YesNoStubPipe,
  ],
  templateUrl: './texts.guideline.html',
  styles: `
    :host {
      display: grid;
      gap: var(--space-4);
    }

    section {
      display: grid;
      gap: var(--space-3);
      max-width: 640px;
      padding: var(--space-5);
      border-radius: var(--radius-lg);
      background: var(--surface);
      box-shadow: var(--shadow-1);
    }

    dl {
      display: grid;
      grid-template-columns: auto minmax(0, 1fr);
      gap: var(--space-2) var(--space-5);
    }

    dd {
      overflow-wrap: anywhere;
    }

    dt {
      color: var(--muted);
    }
  `,
})
export default class TextsGuideline {
  protected readonly note =
    'The tenant moved in with two cats and a piano. The piano needed four people and a window without its frame; the cats found their own way. ' +
    'Since then the neighbours have asked for quiet after ten, for Chopin before ten, and once for the name of the piano tuner. ' +
    'The heating is checked each October, the smoke detectors each spring, and the key of the cellar hangs behind the second door. ' +
    'Parcels that are too large for the box go to the office, which is open on weekdays from nine to five, and on Saturdays until noon.';
}
