import { NgTemplateOutlet } from '@angular/common';
import {
  ChangeDetectionStrategy,
  Component,
  DestroyRef,
  type OnInit,
  ViewEncapsulation,
  afterNextRender,
  contentChild,
  inject,
  input,
} from '@angular/core';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import { BreadcrumbService } from '@app/core/router/breadcrumb.service';
import { MobileNavService } from '@app/shell/mobile-nav/mobile-nav.service';
import { BtnDirective } from '@app/ui/buttons/btn.directive';
import { MobileHeaderComponent } from '@app/ui/display/page-pieces/mobile-header.component';
import { PlaceholderDescriptionDirective, PlaceholderTitleDirective } from '@app/ui/display/placeholders/placeholder-slots';
import { PlaceholderComponent } from '@app/ui/display/placeholders/placeholder.component';
import { TooltipWrapperComponent } from '@app/ui/display/tooltip/tooltip-wrapper.component';
import { FormFrameDirective } from '@app/ui/forms/frame/form-frame.directive';
import {
  HeaderPageComponent,
  HeaderPageLeftDirective,
  HeaderPageRightDirective,
  HeaderPageTitleComponent,
} from '@app/ui/lists/header/header-page';
import { BackBtnComponent } from '@app/ui/page-view/back-btn.component';
import { askBeforeLeaving } from '@app/ui/patterns/form/leave-question';
import type { ListPage } from '@app/ui/patterns/list/list-page';
import { ListActionsDirective } from '@app/ui/patterns/list/list-page.component';
import { ListRowsComponent } from '@app/ui/patterns/list/list-rows.component';
import { CurrencyFormatPipe } from '@app/ui/services/currency/currency-format.pipe';
import { MediaService } from '@app/ui/services/viewport/media.service';
import { transactionList } from '../../transaction/api/transaction-route';
import type { TickedAmounts } from './ticked-amounts';

/**
 * A page on which ticked rows get amounts, which are sent together:
 *
 *     <form amountsPage action="Mark as paid" heading="Return deposit" [amounts]="amounts" [formGroup]="amounts.group" [list]="list" [send]="send">
 *       <user-client-select amountsField … />
 *     </form>
 *
 * Tabs marked `amountsTabs` stand above the fields, and `<ng-template listActions>` beside the title. An element with `amountsNote` stands
 * beside the totals, and further buttons marked `amountsAction` beside the main one. The `table` of the list has the fields:
 *
 *     { title: 'To return', cell: drawnBy(AmountFieldComponent, …), width: '176px', card: 'corner' }
 */
@Component({
  selector: 'form[amountsPage]',
  changeDetection: ChangeDetectionStrategy.OnPush,
  // The rows belong to the templates that fill it.
  encapsulation: ViewEncapsulation.None,
  imports: [
    NgTemplateOutlet,
    HeaderPageRightDirective,
    BackBtnComponent,
    BtnDirective,
    CurrencyFormatPipe,
    HeaderPageComponent,
    HeaderPageLeftDirective,
    HeaderPageTitleComponent,
    ListRowsComponent,
    MobileHeaderComponent,
    PlaceholderComponent,
    PlaceholderDescriptionDirective,
    PlaceholderTitleDirective,
    RouterLinkDirective,
    TooltipWrapperComponent,
  ],
  host: { class: 'amounts-page' },
  templateUrl: './amounts-page.component.html',
  styleUrl: './amounts-page.component.css',
})
export class AmountsPageComponent<Row extends { id: number | string; currency: string }> implements OnInit {
  readonly heading = input.required<string>();
  /** The main button. */
  readonly action = input.required<string>();
  readonly amounts = input.required<Pick<TickedAmounts<Row>, 'selection' | 'totals'>>();
  readonly list = input.required<ListPage<Row>>();
  /** What has to be done before anything can be sent. */
  readonly missing = input<{ title: string; description: string }>();
  /** Why the main button can do nothing with what is ticked. */
  readonly refusal = input<string>();
  readonly failed = input.required<string>();

  private readonly breadcrumbService = inject(BreadcrumbService);
  protected readonly isMobile = inject(MediaService).isMobile;
  /** Stands at the end of the title's line. */
  protected readonly tool = contentChild(ListActionsDirective);
  protected readonly back = transactionList;

  constructor() {
    // On phones the buttons stand in its place.
    const { isShow$ } = inject(MobileNavService);
    afterNextRender(() => isShow$.next(false));
    inject(DestroyRef).onDestroy(() => isShow$.next(true));
    const frame = inject(FormFrameDirective);
    // Whatever was sent is ticked no longer.
    askBeforeLeaving(() => frame.isChanged && this.amounts().selection.count() > 0);
  }

  ngOnInit(): void {
    this.breadcrumbService.addLinkCrumb(this.back.name, this.back.link);
    this.breadcrumbService.addCrumb(this.heading());
  }
}
