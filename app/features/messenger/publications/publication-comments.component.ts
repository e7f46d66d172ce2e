/*
 * Lists the comments below one post, ten at a time, and lets the reader add or delete them. The
 * post comes in as an input, and its id goes into the request for the list and into each new
 * comment. Whether writing is open depends on the post and on the role, while the right to delete
 * comes with every single comment. After a comment is sent, finish() clears the form and loads the
 * list again.
 */
import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { FormControl, FormGroup, Validators } from '@angular/forms';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import { Sending } from '@app/core/http/sending';
import { UserService } from '@app/core/user/user.service';
import { TenantRoute } from '@app/features/contacts/contact/api/contact-route';
import { LinkDirective } from '@app/ui/buttons/link.directive';
import { AvatarComponent } from '@app/ui/display/avatar/avatar.component';
import { MenuBtnIconDirective } from '@app/ui/display/menu/menu-btn-icon.directive';
import { MaxLengthMaskDirective } from '@app/ui/forms/masks/max-length-mask.directive';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { ActionMenuComponent } from '@app/ui/patterns/actions/action-menu.component';
import { deleteAction } from '@app/ui/patterns/actions/common-actions';
import { ConfirmActionService } from '@app/ui/patterns/actions/confirm-action.service';
import { ListPage } from '@app/ui/patterns/list/list-page';
import { ListPageModule } from '@app/ui/patterns/list/list-page.module';
import { DateFormatPipe } from '@app/ui/services/dates/date-format.pipe';
import {
  type Publication,
  type PublicationComment,
  PublicationCommentConfig,
  type PublicationCommentRecord,
  PublicationEvent,
} from '../api/publication';
import { PublicationCommentApi } from '../api/publication.api';

/** What tenants and their landlord write below a post. */
@Component({
  selector: 'publication-comments',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    ActionMenuComponent,
    AvatarComponent,
    DateFormatPipe,
    LinkDirective,
    ListPageModule,
    MaxLengthMaskDirective,
    MenuBtnIconDirective,
    PicklineFormsModule,
    RouterLinkDirective,
  ],
  templateUrl: './publication-comments.component.html',
  styleUrl: './publication-comments.component.css',
})
export class PublicationCommentsComponent {
  readonly publication = input.required<Publication>();
  readonly isLandlord = input.required<boolean>();

  private readonly confirmActionService = inject(ConfirmActionService);
  private readonly publicationCommentApi = inject(PublicationCommentApi);

  protected readonly user = inject(UserService).user;
  /**
   * Declared above form, whose validator reads it while the form is built.
   */
  protected readonly limit = PublicationCommentConfig.MAX_COMMENT_LENGTH;
  protected readonly contactLink = TenantRoute.View;
  protected readonly form = new FormGroup({
    message: new FormControl('', { nonNullable: true, validators: [Validators.required, Validators.maxLength(this.limit)] }),
  });
  /** Landlords can always answer, as long as they let the house. */
  protected readonly isOpen = computed(() => {
    // An archived post is closed to both roles. Otherwise a landlord may write even when
    // is_allow_comments is off, while a tenant needs it on.
    const { is_allow_comments, isArchived } = this.publication();
    return !isArchived && (this.isLandlord() || !!is_allow_comments);
  });
  protected readonly texts = {
    empty: $localize`No comments`,
    description: $localize`You have no comments to this post yet.`,
    failed: $localize`The comments could not be loaded`,
  };
  private readonly id = computed(() => this.publication().id);
  protected readonly list = new ListPage<PublicationComment, PublicationCommentRecord>({
    appends: true,
    take: 10,
    follows: PublicationEvent.Changed,
    // The id is read at each load, so a reload asks for the post that is shown at that time. It
    // stands last, so nothing in custom can replace it.
    load: ({ custom }) => this.publicationCommentApi.getList({ ...custom, post_id: this.id() }),
  });

  protected readonly sending = new Sending(true);
  /**
   * An arrow function, so that this still holds when the field is handed on as a callback. The !
   * relies on the required validator having passed; spaces at the ends are cut only here, so the
   * length limit counts them.
   */
  protected readonly add = ({ message }: { message?: string }) =>
    this.publicationCommentApi.create({ post_id: this.id(), message: message!.trim() });

  protected finish(): void {
    // The control is nonNullable, so reset brings back the empty string and not null.
    this.form.reset();
    this.list.reload();
  }

  /**
   * The server's rule for this comment decides whether the action is shown, so two comments in one
   * list can differ. The confirmed result is reduced to a boolean for the menu.
   */
  protected readonly actionsFor = ({ id, rules }: PublicationComment) => [
    deleteAction({ isShown: rules.delete.allowed, run: async () => !!(await this.delete(id)) }),
  ];

  private delete(id: number) {
    return this.confirmActionService.run({
      title: $localize`You’re about to delete this comment`,
      description: $localize`Are you sure you want to delete it?`,
      btnConfirmTitle: $localize`Delete`,
      // The request waits in a function until the confirmation service runs it.
      send: () => this.publicationCommentApi.delete(id),
    });
  }
}
