import { ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
import { ImageSliderComponent } from '@app/ui/media/image-slider.component';
import { PanelPieceDirective } from '@app/ui/panels/panel-pieces';
import { RecordPage } from '@app/ui/patterns/record/record-page';
import { ViewPageComponent, ViewSideDirective } from '@app/ui/patterns/view/view-page.component';
import { ViewSectionComponent } from '@app/ui/patterns/view/view-section.component';
import { RichTextComponent } from '@app/ui/services/rich-text/rich-text.component';
import { TabDirective } from '@app/ui/tabs/tabs.component';
import { PropertyKeyApi } from '../../api/property-key.api';
import { propertyKeyTypeI18n } from '../../api/property-key-labels';
import { PropertyKeyRoute } from '../../api/property-route';
import { PropertyDetailsInfoComponent } from '../../pickers/property-details-info.component';
import { UnitNoDataPlaceholderComponent } from '../../view/panels/unit-no-data-placeholder.component';
import { PropertyKeyActionService } from '../property-key-action.service';

@Component({
  selector: 'property-key-view',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    ImageSliderComponent,
    PanelPieceDirective,
    PropertyDetailsInfoComponent,
    RichTextComponent,
    TabDirective,
    UnitNoDataPlaceholderComponent,
    ViewPageComponent,
    ViewSectionComponent,
    ViewSideDirective,
  ],
  templateUrl: './property-key-view.component.html',
})
export class PropertyKeyViewComponent {
  private readonly propertyKeyActionService = inject(PropertyKeyActionService);
  private readonly propertyKeyApi = inject(PropertyKeyApi);

  protected readonly listLink = PropertyKeyRoute.List;
  protected readonly typeLabels = propertyKeyTypeI18n;
  protected readonly page = new RecordPage((id) => this.propertyKeyApi.getItem(id, { include: ['avatar', 'unit', 'property'] }));
  protected readonly images = computed(() => {
    const { avatar, keyname } = this.page.record() ?? {};
    return avatar ? [{ file: avatar, alt: keyname! }] : [];
  });
  protected readonly actions = computed(() => {
    const key = this.page.record();
    return key ? this.propertyKeyActionService.actionsFor(key) : [];
  });
}
