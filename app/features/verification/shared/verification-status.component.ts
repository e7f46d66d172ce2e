/*
 * Draws a row of icons from two inputs, either of which may be absent. The marks are computed anew
 * when an input changes, and the title of a mark serves as both tooltip and accessible name.
 */
import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { TooltipDirective } from '@app/ui/display/tooltip/tooltip.directive';
import { DateFormatService } from '@app/ui/services/dates/date-format.service';
import { type ShownProvetta, type ShownVerification, verificationMarks } from '../api/verification-marks';

/** Beside a name: what is proved about this person. */
@Component({
  selector: 'verification-status',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [TooltipDirective],
  template: `
    @for (mark of marks(); track mark.icon) {
      <i role="img" [attr.aria-label]="mark.title" [class]="mark.icon" [class.expired]="mark.isExpired" [tooltip]="mark.title"></i>
    }
  `,
  styles: `
    i {
      color: var(--brand);
      vertical-align: -2px;
    }

    .expired {
      color: var(--muted);
    }
  `,
})
export class VerificationStatusComponent {
  readonly verification = input<ShownVerification | null>();
  readonly provetta = input<ShownProvetta | null>();

  private readonly dateFormatService = inject(DateFormatService);
  /**
   * The template tracks by icon, so two marks in one list need different icons. Dates go through a
   * function, which lets the spec pass plain String instead.
   */
  protected readonly marks = computed(() =>
    verificationMarks(this.verification(), this.provetta(), (moment) => this.dateFormatService.format(moment, 'date')),
  );
}
