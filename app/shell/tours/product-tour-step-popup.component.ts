/*
 * Draws the popup for whichever step is active. Text, number and total are signals that follow
 * `ProductTourService`, so one instance serves step after step without being made anew. When the
 * step changes, the focus goes to the onward button. `finish()` takes the step away and leaves the
 * rest to the closing modal.
 */
import { CdkTrapFocus, _IdGenerator } from '@angular/cdk/a11y';
import {
  ChangeDetectionStrategy,
  Component,
  type ElementRef,
  afterRenderEffect,
  computed,
  inject,
  viewChild,
  ViewEncapsulation,
} from '@angular/core';
import { BtnDefaultDirective } from '@app/ui/buttons/btn-default.directive';
import { BtnCloseDirective } from '@app/ui/buttons/btn-close.directive';
import { BtnDirective } from '@app/ui/buttons/btn.directive';
import { SupportSiteUrlDirective } from '@app/ui/display/external-link/support-site-url.directive';
import { ProductTourActionService } from './product-tour-action.service';
import { productTourTexts } from './product-tour-texts';
import { ProductTourService } from './product-tour.service';

/** Explains the current step and leads to the ones beside it. */
@Component({
  selector: 'product-tour-step-popup',
  changeDetection: ChangeDetectionStrategy.OnPush,
  // What dims the page stands beside it.
  encapsulation: ViewEncapsulation.None,
  hostDirectives: [CdkTrapFocus],
  host: { role: 'dialog', 'aria-modal': 'true', '[attr.aria-labelledby]': 'titleId', '[attr.aria-describedby]': 'descriptionId' },
  imports: [BtnDefaultDirective, BtnDirective, BtnCloseDirective, SupportSiteUrlDirective],
  templateUrl: './product-tour-step-popup.component.html',
  styleUrl: './product-tour-step-popup.component.css',
})
export class ProductTourStepPopupComponent {
  private readonly productTourActionService = inject(ProductTourActionService);
  protected readonly productTourService = inject(ProductTourService);

  /**
   * Generated, so that the aria attributes of the host point to ids that are unique on the page.
   */
  protected readonly titleId = inject(_IdGenerator).getId('product-tour-title-');
  protected readonly descriptionId = inject(_IdGenerator).getId('product-tour-description-');
  protected readonly current = this.productTourService.currentStepNumber;
  protected readonly max = this.productTourService.maxStepCount;
  /**
   * Undefined while no step is active.
   */
  protected readonly text = computed(() => {
    const key = this.productTourService.activeKey();
    return key && productTourTexts[key];
  });

  private readonly onward = viewChild<ElementRef<HTMLElement>>('onward');

  constructor() {
    // The button that was pressed may be gone with its step.
    afterRenderEffect(() => {
      // Reading `current()` runs this again at each step. At 0 there is no step, and the focus is
      // left alone.
      if (this.current()) this.onward()?.nativeElement.focus();
    });
  }

  protected finish(): void {
    // Without an active key the popup service removes this popup, so it doesn't stay over the
    // modal. `close()` would be too early: the modal may still start the tour again.
    this.productTourService.clear();
    void this.productTourActionService.openWellDoneModal();
  }
}
