/*
 * Displays one record of any section. The raw record isn't laid out here: the section picks a
 * function from recordCards, which turns the record into a common card shape with the help of the
 * formatters this component supplies. The template then has one shape to draw, whatever the
 * section.
 */
import { NgTemplateOutlet } from '@angular/common';
import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { UserService } from '@app/core/user/user.service';
import { AccordionModule } from '@app/ui/display/accordion/accordion.module';
import { AvatarStubDirective } from '@app/ui/display/avatar/avatar-parts';
import { AvatarComponent } from '@app/ui/display/avatar/avatar.component';
import { MenuBtnIconDirective } from '@app/ui/display/menu/menu-btn-icon.directive';
import { EStatusComponent } from '@app/ui/display/status/e-status.component';
import type { EStatusOptions } from '@app/ui/display/status/e-status-options';
import { usStateI18n } from '@app/ui/forms/options/us-state.options';
import { type Action, ActionMenuComponent } from '@app/ui/patterns/actions/action-menu.component';
import { FactsComponent } from '@app/ui/patterns/view/facts.component';
import { CurrencyService } from '@app/ui/services/currency/currency.service';
import { DateFormatService } from '@app/ui/services/dates/date-format.service';
import { AvatarUrlPipe } from '@app/ui/services/media/avatar-url.pipe';
import { ImageSize } from '@app/ui/services/media/image-size';
import { RichTextComponent } from '@app/ui/services/rich-text/rich-text.component';
import { ViewholderPipe } from '@app/ui/services/text/viewholder.pipe';
import { applicationCoApplicantEStatus } from '../api/co-applicant';
import type { RecordOf, RecordSection } from '../api/record-section';
import { type RecordCard, type Written, recordCards } from './record-cards';

/** One record of an application, in a line that opens or whole. */
@Component({
  selector: 'application-record-card',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    AccordionModule,
    ActionMenuComponent,
    AvatarComponent,
    AvatarStubDirective,
    AvatarUrlPipe,
    EStatusComponent,
    FactsComponent,
    MenuBtnIconDirective,
    NgTemplateOutlet,
    RichTextComponent,
    ViewholderPipe,
  ],
  templateUrl: './application-record-card.component.html',
  styleUrl: './application-record-card.component.css',
})
export class ApplicationRecordCardComponent {
  /**
   * Section and record have to belong together, as the cast further down switches off the check by
   * the compiler.
   */
  readonly section = input.required<RecordSection>();
  readonly record = input.required<RecordOf>();
  /** Among those that are shown. */
  readonly index = input.required<number>();
  /** The landlord asks for more than it holds. */
  readonly isLacking = input(false);
  readonly actions = input<readonly Action[]>([]);
  readonly isWhole = input(false);

  protected readonly photoSize = ImageSize.Preview;
  /** Of the home; until there is one, the user’s own. */
  readonly currency = input<string>();

  /**
   * The two housing and job states are spread in after those of co-applicants and would win over a
   * key of the same name.
   */
  protected readonly statuses: EStatusOptions<string> = {
    ...applicationCoApplicantEStatus,
    current: { text: $localize`Current`, color: 'primary' },
    previous: { text: $localize`Previous`, color: 'info' },
  };
  private readonly currencyService = inject(CurrencyService);
  private readonly dateFormatService = inject(DateFormatService);
  private readonly userService = inject(UserService);

  /**
   * Formatters for the writing functions, which stay free of services this way. They are arrow
   * functions and read the currency when called, not when the card is created.
   */
  private readonly written: Written = {
    // An empty value is handed back as it came instead of being formatted.
    day: (value) => value && this.dateFormatService.format(value, 'date'),
    // Checks for null and not for falsiness, so an amount of 0 is still written as money. The
    // currency falls back to the user's when none was passed in.
    amount: (value) => (value === null ? null : this.currencyService.getAmount(value, this.currency() ?? this.userService.user().currency)),
    // The name of a state is looked up for users from the USA alone. A value without an entry
    // there, or one of a user from elsewhere, is shown as it was entered; null stays null.
    state: (value) => (value && this.userService.isFromUsa() && (usStateI18n as Partial<Record<string, string>>)[value]) || value,
  };
  /**
   * Worked out again when the record, its place or a signal that a formatter reads changes. The
   * place starts at 0 and serves for titles: a nameless income at place 2 is called Employment 3.
   */
  protected readonly card = computed((): RecordCard => {
    // Each section writes records of its own.
    const write = recordCards[this.section()] as (record: unknown, index: number, written: Written) => RecordCard;
    return write(this.record(), this.index(), this.written);
  });
}
