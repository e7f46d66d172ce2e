/*
 * Sums up an inspection: status, the date that matters and who inspected it, with one further
 * block beside them. signed_at is the switch for both the date and the block. When it is set, the
 * completion date and the condition counts appear; until then, the deadline, if there is one, and
 * the explanation. The explanation needs the injected config, so this component has to stand below
 * a provider of it as well.
 */
import { ChangeDetectionStrategy, Component, computed, input } from '@angular/core';
import { ShortInfoAvatarComponent } from '@app/ui/display/info/short-info-avatar.component';
import { EStatusComponent } from '@app/ui/display/status/e-status.component';
import { DateFormatPipe } from '@app/ui/services/dates/date-format.pipe';
import type { InspectionItem } from '../api/inspection';
import { inspectionEStatus } from '../api/inspection-labels';
import { InspectionHelper } from '../api/inspection.helper';
import { InspectionViewConditionStatisticComponent } from './inspection-view-condition-statistic.component';
import { InspectionViewExplanationComponent } from './inspection-view-explanation.component';

/** How far it is, and what it has found altogether. */
@Component({
  selector: 'inspection-view-move-info',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    DateFormatPipe,
    EStatusComponent,
    InspectionViewConditionStatisticComponent,
    InspectionViewExplanationComponent,
    ShortInfoAvatarComponent,
  ],
  template: `
    @let shown = item();
    <dl>
      <dt data-test="inspection-info-title" i18n>Inspection status</dt>
      <dd data-test="status"><e-status isIcon [options]="statuses" [status]="shown.status" /></dd>
      @if (shown.signed_at) {
        <dt data-test="completed-info-title" i18n>Completed date</dt>
        <dd data-test="completed-date">{{ shown.signed_at | dateFormat: 'date' }}</dd>
      } @else if (shown.expired_at) {
        <dt i18n>Complete by</dt>
        <dd data-test="expired-on">{{ shown.expired_at | dateFormat: 'date' }}</dd>
      }
      <dt data-test="inspected-title" i18n>Inspected by</dt>
      <dd class="person" data-test="inspected-by">
        @if (person(); as person) {
          <short-info-avatar size="xs" [item]="person" />
        }
        {{ shown.signed_by ?? person()?.name ?? '—' }}
      </dd>
    </dl>
    @if (shown.signed_at) {
      <inspection-view-condition-statistic [data]="statistic()" />
    } @else {
      <inspection-view-explanation [item]="shown" />
    }
  `,
  styles: `
    :host {
      display: flex;
      flex-wrap: wrap;
      gap: var(--space-4) var(--space-6);
      align-items: center;
      justify-content: space-between;
      padding: var(--space-5);
      border-bottom: 1px solid var(--line);
    }

    dl {
      display: grid;
      flex: 0 1 290px;
      grid-template-columns: auto 1fr;
      gap: var(--space-2) var(--space-4);
      margin: 0;
    }

    dt {
      color: var(--muted);
    }

    dd {
      justify-self: end;
      margin: 0;
      color: var(--ink);
      font-weight: 560;
    }

    .person {
      display: flex;
      gap: var(--space-2);
      align-items: center;
    }

    inspection-view-explanation {
      flex: 1 1 260px;
      max-width: 460px;
    }

    @media (max-width: 767.98px) {
      :host {
        padding: var(--space-4);
      }

      dl {
        flex: 1 1 100%;
      }
    }
  `,
})
export class InspectionViewMoveInfoComponent {
  /**
   * The one source for the whole view. A new item object updates the person and the counts;
   * changing the old object in place would not.
   */
  readonly item = input.required<InspectionItem>();

  protected readonly statuses = inspectionEStatus;
  /**
   * May be empty, and then no avatar is drawn. The text beside the avatar prefers signed_by, then
   * this person's name, then a dash. So with no signed_by and a person found, that person's name
   * is shown, and with neither, the dash. As the operator is ??, only null and undefined pass on
   * to the next choice.
   */
  protected readonly person = computed(() => InspectionHelper.getInspectedPerson(this.item()));
  /**
   * Takes in all sections of the item, not a single room. A computed runs when it is first read,
   * and the template reads this one only in the signed branch, so nothing is counted for an
   * unsigned inspection.
   */
  protected readonly statistic = computed(() => InspectionHelper.getStatistic(this.item().sections));
}
