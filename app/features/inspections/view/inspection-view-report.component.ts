/*
 * Lays out the report of one inspection: tabs to its sibling inspections, the move info, the
 * rooms, and the signature. The parent hands in the page, and the record is read from it through
 * computed signals, so a reload reaches the rooms without further calls. Phones get a row for each
 * room and other screens a full block. While the inspection is pending, phones also swap the move
 * info on top for an explanation below the rooms. Once it is expired, only the tabs and the move
 * info are left.
 */
import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import type { ViewPage } from '@app/ui/patterns/view/view-page';
import { MediaService } from '@app/ui/services/viewport/media.service';
import { TabLinkDirective } from '@app/ui/tabs/tab-actions';
import { TabsComponent } from '@app/ui/tabs/tabs.component';
import type { InspectionItem } from '../api/inspection';
import { inspectionTypeI18n } from '../api/inspection-labels';
import { InspectionRoute } from '../api/inspection-route';
import { InspectionHelper } from '../api/inspection.helper';
import { InspectionService } from '../api/inspection.service';
import { InspectionViewExplanationComponent } from './inspection-view-explanation.component';
import { InspectionViewMoveInfoComponent } from './inspection-view-move-info.component';
import { InspectionViewRoomComponent } from './inspection-view-room.component';
import { InspectionViewSectionComponent } from './inspection-view-section.component';
import { InspectionViewSignatureComponent } from './inspection-view-signature.component';

/** What was found, room by room, and who has signed it. */
@Component({
  selector: 'inspection-view-report',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    InspectionViewExplanationComponent,
    InspectionViewMoveInfoComponent,
    InspectionViewRoomComponent,
    InspectionViewSectionComponent,
    InspectionViewSignatureComponent,
    TabLinkDirective,
    TabsComponent,
  ],
  template: `
    @if (item(); as item) {
      @if (tabs().length > 1) {
        <tabs>
          @for (tab of tabs(); track tab.link) {
            <a [attr.data-test]="tab.label" [tabLink]="tab.link">{{ tab.label }}</a>
          }
        </tabs>
      }
      @if (!isMobile() || !isPending()) {
        <inspection-view-move-info [item]="item" />
      }
      @if (!isExpired()) {
        @for (section of sections(); track section.id) {
          @if (isMobile()) {
            <inspection-view-room [page]="page()" [section]="section" />
          } @else {
            <inspection-view-section [page]="page()" [section]="section" />
          }
        }
        @if (isMobile() && isPending()) {
          <inspection-view-explanation [item]="item" />
        }
        <inspection-view-signature [page]="page()" />
      }
    }
  `,
  styles: `
    :host {
      display: block;
    }
  `,
})
export class InspectionViewReportComponent {
  /**
   * Children receive the page and not just its record, because some of them call reload() on it
   * after a change.
   */
  readonly page = input.required<ViewPage<InspectionItem>>();

  private readonly inspectionService = inject(InspectionService);
  protected readonly isMobile = inject(MediaService).isMobile;
  protected readonly item = computed(() => this.page().record());
  protected readonly isPending = computed(() => InspectionHelper.isPending(this.item()!.status));
  protected readonly isExpired = computed(() => InspectionHelper.isExpired(this.item()!.status));
  /** Readers see rooms in which there is something, or shall be. */
  protected readonly sections = computed(() => {
    const item = this.item()!;
    // Of two empty rooms, one required and one not, a reader sees the first while the inspection
    // is pending, and neither afterwards. A room with one record or more is shown in any status.
    const isShown = ({ key, records }: InspectionItem['sections'][number]) =>
      records.length > 0 || (this.isPending() && item.required_sections.includes(key));
    // Whoever can manage the sections gets the empty rooms too, since a hidden room could not be
    // given its first record.
    return this.inspectionService.canManageSection(item) ? item.sections : item.sections.filter(isShown);
  });
  /** One for each kind that the lease has. */
  protected readonly tabs = computed(() =>
    this.item()!.inspection.items.map(({ id, type }) => ({ label: inspectionTypeI18n[type], link: InspectionRoute.View(id, type) })),
  );
}
