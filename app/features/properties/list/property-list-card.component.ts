import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import { CardModule } from '@app/ui/display/cards/card.module';
import { ShortInfoAvatarComponent } from '@app/ui/display/info/short-info-avatar.component';
import { MenuBtnIconDirective } from '@app/ui/display/menu/menu-btn-icon.directive';
import { BadgeComponent } from '@app/ui/display/status/badge.component';
import { CurrencyFormatPipe } from '@app/ui/services/currency/currency-format.pipe';
import { PercentagePipe } from '@app/ui/services/text/percentage.pipe';
import { PropertyActionComponent } from '../actions/property-action.component';
import type { Property } from '../api/property';
import { PropertyRoute } from '../api/property-route';
import { PropertyShortcutsComponent } from './property-shortcuts.component';
import { PropertyUnitsLinkComponent } from './property-units-link.component';

@Component({
  selector: 'property-list-card',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    BadgeComponent,
    CardModule,
    CurrencyFormatPipe,
    MenuBtnIconDirective,
    PercentagePipe,
    PropertyActionComponent,
    PropertyShortcutsComponent,
    PropertyUnitsLinkComponent,
    RouterLinkDirective,
    ShortInfoAvatarComponent,
  ],
  templateUrl: './property-list-card.component.html',
  styles: `
    :host {
      display: grid;
    }

    .figures {
      display: flex;
      gap: var(--space-2);
      align-items: center;
      justify-content: space-between;
    }

    .balance {
      color: var(--muted);
      font-size: var(--text-sm);
      font-variant-numeric: tabular-nums;
    }
  `,
})
export class PropertyListCardComponent {
  readonly item = input.required<Property>();

  protected readonly viewLink = (id: string) => PropertyRoute.View(id);
}
