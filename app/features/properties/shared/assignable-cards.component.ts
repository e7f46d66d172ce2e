/*
 * Shows assignable items as cards, in a grid or as rows. The caller gives the items and a function
 * `tell` that words one of them; `cards` joins its result with what can be read from the item
 * itself, such as photo and place. The template works on these joined cards, while `isList`
 * decides on the container, the direction of each card and the size of its picture together.
 */
import { ChangeDetectionStrategy, Component, booleanAttribute, computed, inject, input } from '@angular/core';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import { CardModule } from '@app/ui/display/cards/card.module';
import { ShortInfoAvatarComponent } from '@app/ui/display/info/short-info-avatar.component';
import { MenuBtnIconDirective } from '@app/ui/display/menu/menu-btn-icon.directive';
import { BadgeComponent } from '@app/ui/display/status/badge.component';
import { AlignType } from '@app/ui/forms/options/align-type.options';
import { type Action, ActionMenuComponent } from '@app/ui/patterns/actions/action-menu.component';
import { MediaService } from '@app/ui/services/viewport/media.service';
import type { PropertyKey } from '../api/property-key';
import { PropertyHelper } from '../api/property.helper';

/** What can be assigned to a home: a key, a piece of equipment. */
export type Assignable = Pick<PropertyKey, 'id' | 'avatar' | 'property' | 'unit'>;

/**
 * What the caller has to tell of an item. Its id, photo, place and whether it is assigned are
 * missing here, because the component takes them from the item.
 */
export interface AssignableCard {
  name: string;
  /** Below its name. */
  kind: string | undefined;
  /** Where there is no photo. */
  icon: string;
  link: string;
  actions: Action[];
  /**
   * Values for the `data-test` attributes of the title link and of the kind, so tests can tell the
   * lists of different things apart.
   */
  tests: { link: string; kind: string };
}

/** Beside each other, or as rows. */
@Component({
  selector: 'assignable-cards',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ActionMenuComponent, BadgeComponent, CardModule, MenuBtnIconDirective, RouterLinkDirective, ShortInfoAvatarComponent],
  template: `
    <div [class]="isList() ? 'card-rows' : 'card-grid'">
      @for (card of cards(); track card.id) {
        <div data-test="main-card">
          <card [align]="isList() ? 'horizontal' : 'column'" [attr.data-test]="card.name">
            <card-header-right>
              <action-menu [actions]="card.actions"><button menuBtnIcon type="button"></button></action-menu>
            </card-header-right>
            <card-avatar><short-info-avatar [icon]="card.icon" [item]="card.photo" [size]="isList() ? 'lg' : 'xl'" /></card-avatar>
            <card-title>
              <a cardLink [attr.data-test]="card.tests.link" [routerLink]="card.link">{{ card.name }}</a>
            </card-title>
            <card-description>
              @if (isInLane() && card.place) {
                <span data-test="property-info">{{ card.place }}</span> ·
              }
              <span [attr.data-test]="card.tests.kind">{{ card.kind }}</span>
            </card-description>
            @if (!isInLane() && card.place) {
              <card-footer data-test="property-info"
                ><badge color="info">{{ card.place }}</badge></card-footer
              >
            } @else if (!isInLane() && !card.isAssigned) {
              <card-footer class="unassigned" data-test="property-info" i18n>Unassigned</card-footer>
            }
          </card>
        </div>
      }
    </div>
  `,
  styles: `
    [data-test='main-card'] {
      display: grid;
    }

    .unassigned {
      color: var(--muted);
    }
  `,
})
export class AssignableCardsComponent<Item extends Assignable> {
  readonly items = input.required<readonly Item[]>();
  /**
   * Called within a computed signal: it should only read and return, and a signal that it reads
   * makes the cards anew when it changes.
   */
  readonly tell = input.required<(item: Item) => AssignableCard>();
  /**
   * `Column` means that the cards are stacked, so each card then lies horizontally; any other
   * value gives the grid, except on phones.
   */
  readonly align = input.required<AlignType>();
  /** Then the property stands above the lane. */
  readonly isInLane = input(false, { transform: booleanAttribute });

  private readonly isMobile = inject(MediaService).isMobile;
  /** Phones have room for rows alone. */
  protected readonly isList = computed(() => this.isMobile() || this.align() === AlignType.Column);
  /**
   * The place has two spots in the template: in a lane it precedes the kind, elsewhere it is a
   * badge in the footer. 'Unassigned' appears only outside lanes, for an item with neither place
   * nor property. Cards are tracked by id, so ids have to be unique within `items`.
   */
  protected readonly cards = computed(() =>
    this.items().map((item) => {
      const card = this.tell()(item);
      // The caller's card is spread first, so the fields below win over any of the same name.
      // Without an avatar `photo` is empty and the icon is there to stand in; with one, the whole
      // item is passed on under the name the card shows. An item counts as assigned by its
      // property, whether or not it has a unit.
      return {
        ...card,
        id: item.id,
        photo: item.avatar && { ...item, name: card.name },
        place: PropertyHelper.getSwimlaneName(this.isInLane(), item.property, item.unit?.name),
        isAssigned: !!item.property,
      };
    }),
  );
}
