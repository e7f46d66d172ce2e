/*
 * Takes one publication and the viewer's side as inputs, and derives from them the action menu, a
 * few tenant faces and the number of tenants left over. The derived values are computed signals,
 * so they follow when a parent passes another post into the same instance. The class itself
 * changes nothing about the post; what can be done with it comes from PublicationActionService.
 */
import { ChangeDetectionStrategy, Component, computed, inject, input, output } from '@angular/core';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import { PropertyRoute } from '@app/features/properties/api/property-route';
import { LinkDirective } from '@app/ui/buttons/link.directive';
import { AvatarComponent } from '@app/ui/display/avatar/avatar.component';
import { MenuBtnIconDirective } from '@app/ui/display/menu/menu-btn-icon.directive';
import { FilesComponent } from '@app/ui/files/list/files.component';
import { ActionMenuComponent } from '@app/ui/patterns/actions/action-menu.component';
import { DateFormatPipe } from '@app/ui/services/dates/date-format.pipe';
import { RichTextPipe } from '@app/ui/services/rich-text/rich-text.pipe';
import type { Publication } from '../api/publication';
import { MessengerHeaderFrameComponent } from '../shared/header/messenger-header-frame.component';
import { PublicationActionService } from './publication-action.service';
import { PublicationCommentsComponent } from './publication-comments.component';

/** So many faces of readers, the rest as a number. */
const FACES = 5;

/** The open post, with what was written below it. */
@Component({
  selector: 'publication-view',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    ActionMenuComponent,
    AvatarComponent,
    DateFormatPipe,
    FilesComponent,
    LinkDirective,
    MenuBtnIconDirective,
    MessengerHeaderFrameComponent,
    PublicationCommentsComponent,
    RichTextPipe,
    RouterLinkDirective,
  ],
  templateUrl: './publication-view.component.html',
  styleUrl: './publication-view.component.css',
})
export class PublicationViewComponent {
  readonly publication = input.required<Publication>();
  readonly isLandlord = input.required<boolean>();
  readonly left = output();

  private readonly publicationActionService = inject(PublicationActionService);
  protected readonly propertyLink = PropertyRoute.View;
  /**
   * Everyone but the landlord gets an empty list, and the service isn't even asked. For a landlord
   * the actions are made anew when the publication changes.
   */
  protected readonly actions = computed(() => (this.isLandlord() ? this.publicationActionService.actionsFor(this.publication()) : []));
  protected readonly faces = computed(() => this.publication().tenants.slice(0, FACES));
  /**
   * Counted against the faces really taken, so it can't fall below zero: 8 tenants give 5 faces
   * and 3 others, 3 tenants give 3 faces and 0 others.
   */
  protected readonly others = computed(() => this.publication().tenants.length - this.faces().length);
}
