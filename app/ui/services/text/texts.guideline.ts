/*
 * Supplies a guideline page with the text pipes, some pipes of forms, cards and media, and the
 * folding text. The class itself only holds sample values for the template to bind to; the work is
 * done by the imported pipes and `SeeMoreComponent`.
 */
import { ChangeDetectionStrategy, Component } from '@angular/core';
import { AlignType } from '../../forms/options/align-type.options';
import { IsFromUsaPipe } from '../../forms/options/is-from-usa.pipe';
import { EinNumberPipe } from '../../forms/masks/ein-number.pipe';
import { SsnNumberPipe } from '../../forms/masks/ssn-number.pipe';
import { IsAlignColumnPipe, IsAlignHorizontalPipe } from '../../display/cards/align.pipe';
import { FileNamePipe } from '../media/file-name.pipe';
import { AvatarInitialsPipe } from './avatar-initials.pipe';
import { ExtractPropertyPipe } from './extract-property.pipe';
import { GenerateHtmlLinkPipe } from './generate-html-link.pipe';
import { InversionPipe } from './inversion.pipe';
import { NaViewholderPipe } from './na-viewholder.pipe';
import { NgGenericPipe } from './ng-generic.pipe';
import { NumberWithAbbreviationPipe } from './number-with-abbreviation.pipe';
import { NumberWithSpacesPipe } from './number-with-spaces.pipe';
import { NumberWithSuffixPipe } from './number-with-suffix.pipe';
import { OrderByPipe } from './order-by.pipe';
import { PercentagePipe } from './percentage.pipe';
import { SeeMoreComponent } from './see-more.component';
import { SlugifyPipe } from './slugify.pipe';
import { StripTagsPipe } from './strip-tags.pipe';
import { TransMapperPipe } from './trans-mapper.pipe';
import { TruncatePipe } from './truncate.pipe';
import { ViewholderPipe } from './viewholder.pipe';
import { WordsPipe } from './words.pipe';
import { YesNoStubPipe } from './yes-no-stub.pipe';

/**
 * A template can use only the pipes listed in its component's `imports`, so a sample of another
 * pipe needs an entry here too. Angular scopes the styles to this component by default, which is
 * why bare selectors such as `section` and `dl` don't reach other pages.
 */
@Component({
  selector: 'guideline-texts',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    AvatarInitialsPipe,
    EinNumberPipe,
    ExtractPropertyPipe,
    FileNamePipe,
    GenerateHtmlLinkPipe,
    InversionPipe,
    IsAlignColumnPipe,
    IsAlignHorizontalPipe,
    IsFromUsaPipe,
    NaViewholderPipe,
    NgGenericPipe,
    NumberWithAbbreviationPipe,
    NumberWithSpacesPipe,
    NumberWithSuffixPipe,
    OrderByPipe,
    PercentagePipe,
    SeeMoreComponent,
    SlugifyPipe,
    SsnNumberPipe,
    StripTagsPipe,
    TransMapperPipe,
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
  /**
   * Templates can't see what a module imports, so the value is passed on as a field.
   */
  protected readonly AlignType = AlignType;
  /**
   * A label map as `transMapper` takes it: the first entry becomes the key 'draft' with the value
   * 'Draft'.
   */
  protected readonly statuses = { draft: 'Draft', sent: 'Sent' };
  /**
   * Sorting by `name` with `orderBy` swaps the two, since it compares digits as numbers and 9
   * comes before 10. A plain comparison of texts would leave them as they are.
   */
  protected readonly units = [{ name: 'Unit 10' }, { name: 'Unit 9' }];
  /**
   * The extension is kept apart from the name and has no dot.
   */
  protected readonly file = { name: 'Lease', ext: 'pdf' };
  /**
   * An arrow function without `this` works however it is called. `times` must not be negative, or
   * `repeat` throws a RangeError.
   */
  protected readonly repeat = (text: string, times: number) => text.repeat(times);
  /**
   * Several hundred characters, far more than the 40 that `truncate` keeps by default. The first
   * three pieces end in a space, so that the joined sentences stay apart.
   */
  protected readonly note =
    'The tenant moved in with two cats and a piano. The piano needed four people and a window without its frame; the cats found their own way. ' +
    'Since then the neighbours have asked for quiet after ten, for Chopin before ten, and once for the name of the piano tuner. ' +
    'The heating is checked each October, the smoke detectors each spring, and the key of the cellar hangs behind the second door. ' +
    'Parcels that are too large for the box go to the office, which is open on weekdays from nine to five, and on Saturdays until noon.';
}
