import { ChangeDetectionStrategy, Component, signal } from '@angular/core';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import { ContactStatus } from '@app/features/contacts/contact/api/contact-status';
import { BtnDefaultDirective } from '../../buttons/btn-default.directive';
import { BtnIconDirective } from '../../buttons/btn-icon.directive';
import { LinkDirective } from '../../buttons/link.directive';
import {
  AssembledViewIconDirective,
  AssembledViewLoaderDirective,
  AssembledViewSectionIconDirective,
} from '../assembled-view/assembled-view-icons';
import { AvatarCounterComponent } from '../avatar/avatar-counter.component';
import { AvatarListDirective } from '../avatar/avatar-parts';
import { AvatarComponent } from '../avatar/avatar.component';
import { DetailsInfoModule } from '../info/details/details-info.module';
import { EContactInfoComponent } from '../info/e-contact-info.component';
import { ShortInfoAvatarComponent } from '../info/short-info-avatar.component';
import { ShortInfoTitleComponent } from '../info/short-info-title.component';
import { MenuModule } from '../menu/menu.module';
import { ProgressLineComponent } from '../small/progress-line.component';
import { BadgeComponent } from '../status/badge.component';
import { RibbonComponent } from '../status/ribbon.component';
import { CardConnectionComponent } from './card-connection.component';
import { CardIdComponent } from './card-id.component';
import {
  CardListingComponent,
  CardListingDescriptionDirective,
  CardListingPlaceComponent,
  CardListingTitleDirective,
} from './card-listing.component';
import { CardMarkComponent } from './card-mark.component';
import { CardMessageComponent } from './card-message.component';
import {
  CardPackageComponent,
  CardPackageContentDirective,
  CardPackageLabelDirective,
  CardPackagePriceDirective,
} from './card-package.component';
import { CardModule } from './card.module';

@Component({
  selector: 'guideline-cards',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    AssembledViewIconDirective,
    AssembledViewLoaderDirective,
    AssembledViewSectionIconDirective,
    AvatarComponent,
    AvatarCounterComponent,
    AvatarListDirective,
    BadgeComponent,
    BtnDefaultDirective,
    BtnIconDirective,
    CardConnectionComponent,
    CardIdComponent,
    CardListingComponent,
    CardListingDescriptionDirective,
    CardListingPlaceComponent,
    CardListingTitleDirective,
    CardMarkComponent,
    CardMessageComponent,
    CardModule,
    CardPackageComponent,
    CardPackageContentDirective,
    CardPackageLabelDirective,
    CardPackagePriceDirective,
    DetailsInfoModule,
    EContactInfoComponent,
    LinkDirective,
    MenuModule,
    ProgressLineComponent,
    RibbonComponent,
    RouterLinkDirective,
    ShortInfoAvatarComponent,
    ShortInfoTitleComponent,
  ],
  templateUrl: './cards.guideline.html',
  styles: `
    .rows {
      display: grid;
      gap: 10px;
    }
  `,
})
export default class CardsGuideline {
  protected readonly people = [
    { name: 'Ann Lee', status: ContactStatus.Accepted },
    { name: 'Carla Díaz-Montgomery', status: ContactStatus.Draft },
  ];
  protected readonly offers = [
    { label: 'Background Check', price: '$24.99' },
    { label: 'Full Check', price: '$54.99' },
  ];
  protected readonly chosen = signal(this.offers[1]);
  protected readonly marks = [1, 2, 3, 4];
  protected readonly markOptions = {
    1: { color: 'danger', text: 'Danger' },
    2: { color: 'primary', text: 'Primary' },
    3: { color: 'warning', text: 'Warning' },
    4: { color: 'info', text: 'Info' },
  };
}
