/*
 * Closes the report with one of two blocks: the signature with name and time, or a button to sign
 * with a hint about what is missing. A signature that the user may view wins over the button; with
 * neither the signature nor the right to sign, nothing is shown. The hint and the check in sign()
 * rest on the same list of missing rooms, so they cannot disagree. A click leads either to the
 * first missing room or on to the signing itself.
 */
import { ChangeDetectionStrategy, Component, computed, inject, input, signal } from '@angular/core';
import { RoomKindLabels } from '@app/features/properties/api/unit-labels';
import { BtnDirective } from '@app/ui/buttons/btn.directive';
import type { ViewPage } from '@app/ui/patterns/view/view-page';
import { scrollIntoView } from '@app/ui/services/scroll-into-view';
import { DateFormatPipe } from '@app/ui/services/dates/date-format.pipe';
import type { InspectionItem } from '../api/inspection';
import { inspectionTypeI18n } from '../api/inspection-labels';
import { InspectionHelper } from '../api/inspection.helper';
import { InspectionService } from '../api/inspection.service';
import { InspectionInfoConfig } from './inspection-info-config';
import { InspectionReportActionService } from './inspection-report-action.service';

/** Ends an inspection: the way to sign it, and what is missing until then. */
@Component({
  selector: 'inspection-view-signature',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [BtnDirective, DateFormatPipe],
  template: `
    @if (item(); as item) {
      @if (item.signature && canViewSignature()) {
        <div class="signed">
          <p data-test="signature-line" i18n>
            <b>{{ item.signed_by }}</b> submitted and signed the {{ kind() }} on {{ item.signed_at | dateFormat: 'datetime' }}.
          </p>
          <img i18n-alt alt="Signature" [src]="item.signature.file_url" />
        </div>
      } @else if (canSign()) {
        <div class="open">
          @if (missing(); as text) {
            <p class="missing" data-test="missing" [attr.role]="isTried() ? 'alert' : null">
              <i aria-hidden="true" class="ri-error-warning-line"></i> {{ text }}
            </p>
          }
          <button btn data-test="sign" i18n type="button" (click)="sign()">Sign</button>
        </div>
      }
    }
  `,
  styles: `
    .signed,
    .open {
      display: flex;
      flex-wrap: wrap;
      gap: var(--space-3) var(--space-5);
      align-items: center;
      padding: var(--space-4) var(--space-5);
      border-top: 1px solid var(--line);
    }

    .open {
      justify-content: flex-end;
    }

    p {
      margin: 0;
    }

    .signed p {
      flex: 1 1 260px;
      max-width: 380px;
    }

    img {
      max-width: 220px;
      max-height: 70px;
    }

    .missing {
      display: flex;
      gap: var(--space-2);
      color: var(--warning-ink);
      font-size: var(--text-sm);
      font-weight: 600;
    }

    @media (max-width: 767.98px) {
      .open {
        display: grid;
        position: sticky;
        bottom: 0;
        justify-content: stretch;
        z-index: 1;
        padding: var(--space-3) var(--space-4);
        background: var(--surface);
      }
    }
  `,
})
export class InspectionViewSignatureComponent {
  readonly page = input.required<ViewPage<InspectionItem>>();

  private readonly config = inject(InspectionInfoConfig);
  private readonly inspectionReportActionService = inject(InspectionReportActionService);
  private readonly inspectionService = inject(InspectionService);
  /**
   * Turns true with the first click and stays so. From then on the hint has the role of an alert,
   * so screen readers announce it; before, it is plain text.
   */
  protected readonly isTried = signal(false);
  protected readonly item = computed(() => this.page().record()!);
  protected readonly kind = computed(() => inspectionTypeI18n[this.item().type]);
  protected readonly canViewSignature = computed(() => this.inspectionService.canViewSignature(this.item()));
  /**
   * The same right that opens the rooms for editing: whoever can add records can also sign.
   */
  protected readonly canSign = computed(() => this.inspectionService.canManageSection(this.item()));
  /**
   * The helper decides by the inspection and its sections what still has to be recorded. An empty
   * list is what lets sign() go ahead.
   */
  private readonly missingRooms = computed(() => InspectionHelper.getMissingSections(this.item(), this.item().sections));
  protected readonly missing = computed(() => {
    const item = this.item();
    const rooms = this.missingRooms().map(({ key }) => RoomKindLabels[key]);
    if (!rooms.length) return '';
    // Only a move-in names its rooms. For other types the hint stays general, even though
    // missingRooms still gives sign() a room to go to.
    if (!InspectionHelper.isMoveIn(item.type)) return $localize`Record something in any room first`;
    // One room gives "A is still missing", two give "A and B are still missing", and three are
    // joined as "A, B, and C".
    const names = new Intl.ListFormat('en-US').format(rooms);
    return rooms.length > 1 ? $localize`${names}:rooms: are still missing` : $localize`${names}:room: is still missing`;
  });

  protected async sign(): Promise<void> {
    // Comes before the check, so that the hint is already an alert when the click is turned down.
    this.isTried.set(true);
    const [first] = this.missingRooms();
    if (first) {
      // Looks outside its own template, into the report around it. On phones the match is the
      // button of the room row, elsewhere the host of the section block, and the lines below tell
      // them apart by that.
      const room = document.querySelector<HTMLElement>(`inspection-view-report [data-test="${first.key}"]`);
      // On phones it has a page of its own.
      if (room instanceof HTMLButtonElement) room.click();
      else if (room) scrollIntoView(room, 'center');
      // Focus would scroll by itself and disturb the scrolling just started, hence preventScroll.
      // The button of a phone row has no button inside, so nothing is focused there.
      room?.querySelector('button')?.focus({ preventScroll: true });
      return;
    }
    // Reached only when no room is missing. The link to the list is handed over along with the
    // inspection.
    const isSigned = await this.inspectionReportActionService.sign(this.item(), this.config.listRoute.link);
    // Compares with false on purpose: undefined or any other result does not reload the page.
    if (isSigned === false) this.page().reload();
  }
}
