/*
 * Shows one key on its own page. ViewPage loads the record by id and takes from here how to name
 * it, which list it belongs to and which actions it offers; the pictures are then computed from
 * the loaded record.
 */
import { ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
import { ImageSliderComponent } from '@app/ui/media/image-slider.component';
import { PanelPieceDirective } from '@app/ui/panels/panel-pieces';
import { ViewPage } from '@app/ui/patterns/view/view-page';
import { ViewPageModule } from '@app/ui/patterns/view/view-page.module';
import { RichTextComponent } from '@app/ui/services/rich-text/rich-text.component';
import { PropertyKeyApi } from '../../api/property-key.api';
import { propertyKeyTypeI18n } from '../../api/property-key-labels';
import { keyList } from '../../api/property-route';
import { PropertyDetailsInfoComponent } from '../../pickers/property-details-info.component';
import { PanelMainPlaceholderComponent } from '@app/ui/panels/panel-main-placeholder.component';
import { PropertyKeyActionService } from '../property-key-action.service';

@Component({
  selector: 'property-key-view',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    ImageSliderComponent,
    PanelPieceDirective,
    PropertyDetailsInfoComponent,
    RichTextComponent,
    PanelMainPlaceholderComponent,
    ViewPageModule,
  ],
  templateUrl: './property-key-view.component.html',
})
export class PropertyKeyViewComponent {
  private readonly propertyKeyActionService = inject(PropertyKeyActionService);
  private readonly propertyKeyApi = inject(PropertyKeyApi);

  protected readonly typeLabels = propertyKeyTypeI18n;
  protected readonly page = new ViewPage({
    // `property` is needed for more than display: the menu reads it to choose between assigning
    // and unassigning.
    load: (id) => this.propertyKeyApi.getItem(id, { include: ['avatar', 'unit', 'property'] }),
    kind: $localize`Key`,
    list: keyList,
    name: ({ keyname }) => keyname,
    // The same menu as in the list, so a new action in the service appears in both places.
    actions: (key) => this.propertyKeyActionService.actionsFor(key),
  });
  /**
   * Before the record has arrived there is nothing to take apart, hence the empty object, which
   * leads to an empty list.
   */
  protected readonly images = computed(() => {
    const { avatar, keyname } = this.page.record() ?? {};
    // A picture implies a loaded record, which is why `keyname` is asserted here. The slider takes
    // a list, so the single picture becomes a list of one.
    return avatar ? [{ file: avatar, alt: keyname!, isMain: true }] : [];
  });
}
