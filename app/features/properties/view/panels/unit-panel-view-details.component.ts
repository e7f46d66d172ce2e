/*
 * Frames a group of records with an icon, a title and a count, and is the common shell of the
 * panels for papers, features and responsibilities. The parent supplies the count, since the shell
 * does not look at the content placed in it.
 */
import { ChangeDetectionStrategy, Component, booleanAttribute, computed, inject, input } from '@angular/core';
import { PanelMainBodyDirective, PanelMainComponent } from '@app/ui/panels/panel-main.component';
import { PanelMainViewDetailsComponent, PanelMainViewDetailsSideItemComponent } from '@app/ui/panels/panel-main-view-details.component';
import { PanelMainIconDirective, PanelPieceDirective } from '@app/ui/panels/panel-pieces';
import { pluralForm } from '@app/ui/services/text/plural-form';
import { MediaService } from '@app/ui/services/viewport/media.service';

/** Records of a home under their heading. Phones show a line with their number, which opens them. */
@Component({
  selector: 'unit-panel-view-details',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    PanelMainBodyDirective,
    PanelMainComponent,
    PanelMainIconDirective,
    PanelMainViewDetailsComponent,
    PanelMainViewDetailsSideItemComponent,
    PanelPieceDirective,
  ],
  templateUrl: './unit-panel-view-details.component.html',
  styles: `
    :host {
      display: block;
    }
  `,
})
export class UnitPanelViewDetailsComponent {
  readonly panelIcon = input.required<string>();
  readonly panelTitle = input.required<string>();
  /**
   * Stays 0 unless the parent binds it, so a panel that holds no countable records should set
   * hideCounter, as the description panel does.
   */
  readonly count = input(0);
  readonly hideCounter = input(false, { transform: booleanAttribute });

  protected readonly isMobile = inject(MediaService).isMobile;
  /**
   * Joins the number with the matching word: a count of 3 reads "3 Records".
   */
  protected readonly total = computed(
    () => `${this.count()} ${pluralForm(this.count(), { single: $localize`Record`, plural: $localize`Records` })}`,
  );
}
