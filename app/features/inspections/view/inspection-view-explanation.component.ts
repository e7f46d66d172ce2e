/*
 * Chooses one message for an inspection by its status and type and shows it in a box; an empty
 * message draws no box. The wording comes from the injected config, so the same choice serves
 * landlord and tenant. That config has to be provided by an injector above this component.
 */
import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import {
  ExplanationMessageComponent,
  ExplanationMessageDescriptionDirective,
} from '@app/ui/display/explanation-message/explanation-message.component';
import type { InspectionItem } from '../api/inspection';
import { InspectionHelper } from '../api/inspection.helper';
import { InspectionInfoConfig } from './inspection-info-config';

/** What an inspection that nobody has signed is for, and how it goes on. */
@Component({
  selector: 'inspection-view-explanation',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ExplanationMessageComponent, ExplanationMessageDescriptionDirective],
  template: `
    @if (text(); as text) {
      <explanation-message>
        <explanation-message-description data-test="explanation">{{ text }}</explanation-message-description>
      </explanation-message>
    }
  `,
  styles: `
    :host {
      display: block;
    }

    @media (max-width: 767.98px) {
      :host {
        padding: var(--space-4);
        background: var(--page);
      }
    }
  `,
})
export class InspectionViewExplanationComponent {
  readonly item = input.required<InspectionItem>();

  private readonly config = inject(InspectionInfoConfig);
  /**
   * Expiry is tested first and wins over the type: an expired move-in inspection gets the expired
   * text, not the move-in one. A type that is not move-in falls to the move-out text.
   */
  protected readonly text = computed(() => {
    const { status, type } = this.item();
    if (InspectionHelper.isExpired(status)) return this.config.expiredExplanation;
    return InspectionHelper.isMoveIn(type) ? this.config.moveInExplanation : this.config.moveOutExplanation;
  });
}
