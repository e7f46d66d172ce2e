/*
 * Renders its template while the user has a calendar connection. The condition and options go to
 * renderWhile as functions, because a required input cannot be read yet in the constructor.
 */
import { Directive, type TemplateRef, inject, input } from '@angular/core';
import { renderWhile } from '@app/ui/permissions/render-while';
import { DirectiveIfService } from '@app/ui/services/viewport/directive-if.service';
import { CalendarService } from '../api/calendar.service';

/** While the user is connected: `*calendarProviderIf="'google'; else connect"` */
@Directive({ selector: '[calendarProviderIf]', providers: [DirectiveIfService] })
export class CalendarProviderIfDirective {
  readonly calendarProviderIf = input.required<string>();
  /**
   * The prefix is needed: Angular turns "else" in the short form into calendarProviderIfElse.
   */
  readonly calendarProviderIfElse = input<TemplateRef<unknown> | null>();
  readonly calendarProviderIfOr = input(false);
  readonly calendarProviderIfAnd = input(true);

  constructor() {
    const calendarService = inject(CalendarService);
    renderWhile(
      () => !!calendarService.getSyncDataByProvider(this.calendarProviderIf()),
      () => ({ else: this.calendarProviderIfElse(), or: this.calendarProviderIfOr(), and: this.calendarProviderIfAnd() }),
    );
  }
}
