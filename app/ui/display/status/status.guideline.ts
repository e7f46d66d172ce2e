/*
 * Backs a guideline page that shows status marks, badges and ribbons in their variants. Most
 * members are plain lists for the template to go through, and the status map is built from the
 * list of colours. One method raises a counter in the injected counter service, so that a counter
 * badge can be seen to change.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { CounterType } from '@app/core/counters/counter-type';
import { CounterService } from '@app/core/counters/counter.service';
import { BtnDefaultDirective } from '../../buttons/btn-default.directive';
import { BtnIconDirective } from '../../buttons/btn-icon.directive';
import { TooltipDirective } from '../tooltip/tooltip.directive';
import { BadgeComponent } from './badge.component';
import { CounterBadgeComponent } from './counter-badge.component';
import type { EStatusColor, EStatusOptions } from './e-status-options';
import { EStatusComponent } from './e-status.component';
import { EStatusDirective } from './e-status.directive';
import { InfoIconDirective } from './info-icon.directive';
import { insuranceEStatus } from './insurance-e-status';
import { RibbonComponent } from './ribbon.component';

/**
 * The type rejects a wrong word but doesn't notice a missing one, so a new colour has to be added
 * here by hand.
 */
const colors: EStatusColor[] = ['default', 'primary', 'progress', 'warning', 'danger', 'inactive', 'info', 'master', 'frozen'];

@Component({
  selector: 'guideline-status',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    BadgeComponent,
    BtnDefaultDirective,
    BtnIconDirective,
    CounterBadgeComponent,
    EStatusComponent,
    EStatusDirective,
    InfoIconDirective,
    RibbonComponent,
    TooltipDirective,
  ],
  templateUrl: './status.guideline.html',
  styles: `
    .row {
      display: flex;
      flex-wrap: wrap;
      gap: var(--space-3);
      align-items: center;
      margin-bottom: var(--space-4);
    }
  `,
})
export default class StatusGuideline {
  /**
   * Templates see only members of their class, so the enum is made one.
   */
  protected readonly CounterType = CounterType;
  protected readonly colors = colors;
  /**
   * Each colour is its own status: 'warning' leads to an entry with the text and the colour
   * 'warning'.
   */
  protected readonly options: EStatusOptions = Object.fromEntries(
    colors.map((color) => [color, { text: color, color, icon: 'ri-checkbox-circle-fill' }]),
  );
  protected readonly insurance = insuranceEStatus;
  /**
   * Kept as literals, because the mark's inputs don't accept just any string.
   */
  protected readonly types = ['fill', 'plain', 'outline'] as const;
  protected readonly sizes = ['sm', 'md', 'lg'] as const;
  protected readonly badgeTypes = ['soft', 'loud'] as const;
  protected readonly badgeColors = ['default', 'info', 'master', 'warning', 'alert', 'primary', 'danger'] as const;

  private readonly counters = inject(CounterService);

  protected count(): void {
    const { store } = this.counters;
    // Publishes a new object with the other counters kept. A missing count starts at 0, so the
    // first call gives 1.
    store.next({ ...store.value, [CounterType.Messages]: (store.value[CounterType.Messages] ?? 0) + 1 });
  }
}
