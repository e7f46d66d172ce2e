/*
 * Adds or edits one item of the help center: a title, a rich text and a list of linked articles.
 * The address gives the section and the category, while the page object loads the record, holds it
 * and knows where to go afterwards. On submit, save first checks the form for the name of an
 * organization, then updates the loaded record or adds a new one. The articles to choose from are
 * those of the same section, without the item being edited.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { FormControl, FormGroup, Validators } from '@angular/forms';
import { OutsideRefusal } from '@app/core/http/error-body';
import { BreadcrumbService } from '@app/core/router/breadcrumb.service';
import { HybridActivatedRoute } from '@app/core/router/hybrid-activated-route';
import { VellumEditorComponent } from '@app/ui/forms/rich-text/vellum-editor.component';
import { RichTextValidators } from '@app/ui/forms/validation/validators/rich-text-validators';
import { FormPage } from '@app/ui/patterns/form/form-page';
import { FormPageModule } from '@app/ui/patterns/form/form-page.module';
import type { Entered } from '@app/ui/forms/frame/form-frame.directive';
import { FormRows } from '@app/ui/forms/model/form-rows';
import { from, map } from 'rxjs';
import { OrganizationMentionService } from '../../shell/api/organization-mention.service';
import { FaqAdminApi } from '../api/faq-admin.api';
import { keepRefusal } from '../shared/keep-refusal';
import { HelpCenterRoute, type HelpItem, faqParentCategoryI18n } from '../api/help-admin';

/**
 * These validators are static functions that don't rely on this, so they can be used apart from
 * their class.
 */
const { maxLength, required } = Validators;

/** Answers a question, once for everybody. */
@Component({
  selector: 'help-item-edit',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [FormPageModule, VellumEditorComponent],
  template: `
    <form formPage [formGroup]="form" [page]="page" [send]="save">
      <form-section heading="Question and answer" i18n-heading>
        <div class="grid-form">
          <pickline-input data-test="title" formControlName="title" i18n-label label="Title" name="title" validationField />
          <vellum-editor data-test="text" formControlName="text" i18n-label label="Text" name="text" validationField />
        </div>
      </form-section>
      <form-section heading="Articles below the text" i18n-heading>
        <form-list addText="Add article" hasRows i18n-addText i18n-name name="Article" test="article" [most]="20">
          <ng-template let-article [formListItem]="form.controls.articles">
            <pickline-select
              data-test="article"
              i18n-label
              label="Article"
              validationField
              [formControl]="article"
              [options]="articles()"
            />
          </ng-template>
        </form-list>
      </form-section>
    </form>
  `,
})
export class HelpItemEditComponent {
  private readonly faqAdminApi = inject(FaqAdminApi);
  private readonly organizationMention = inject(OrganizationMentionService);
  private readonly params = inject(HybridActivatedRoute).snapshot.params;
  /**
   * The list of the category that the item belongs to: the way back for the page, used both for
   * the list link and for the link after saving.
   */
  private readonly items = HelpCenterRoute.Items(this.params['section'], Number(this.params['category']));

  /** All others of the section. */
  protected readonly articles = toSignal(
    from(this.faqAdminApi.getArticles(this.params['section'])).pipe(
      map((list) => list.filter(({ id }) => String(id) !== this.page.id()).map(({ id, title }) => ({ key: id, value: title }))),
    ),
  );
  /**
   * An article row starts from an id, or from null when it is added by hand. Its control is
   * required, so a row left without a choice is invalid.
   */
  protected readonly form = new FormGroup({
    title: new FormControl('', { nonNullable: true, validators: [required, maxLength(200)] }),
    text: new FormControl('', { nonNullable: true, validators: [required, RichTextValidators.maxCharacters(50_000)] }),
    articles: new FormRows((id?: number) => new FormControl(id ?? null, required)),
  });
  /**
   * Declared after the articles, whose filter reads the page's id when the list arrives and not
   * while the fields are being set up. That id is compared as a string, because the ids in the
   * list are numbers.
   */
  protected readonly page = new FormPage<HelpItem>({
    load: (id) => this.faqAdminApi.getItem(id),
    list: { name: $localize`Items`, link: this.items },
    // Leads to the list whatever the saved item is, so its argument is left out.
    link: () => this.items,
    name: ({ title }) => title,
    add: { heading: $localize`Add item`, done: $localize`Item has been added` },
    edit: { heading: $localize`Edit item` },
  });

  constructor() {
    const breadcrumbService = inject(BreadcrumbService);
    // The cast changes the type alone: the value is still the string from the address. It works as
    // a key all the same, since object keys are strings.
    const section = this.params['section'] as number;
    breadcrumbService.addLinkCrumb($localize`Help center`, HelpCenterRoute.Sections);
    breadcrumbService.addLinkCrumb(faqParentCategoryI18n[section]!, HelpCenterRoute.Categories(section));
  }

  /**
   * A rejected promise keeps the entered values from being sent, so the check of the name has to
   * come before either request.
   */
  protected readonly save = async (entered: Entered<typeof this.form>) => {
    const isOfOne = this.organizationMention.hasFormCompanyName(this.form);
    // The warning is opened only if the name was found. Declining it throws a refusal with a
    // message of its own, and neither request is made.
    if (isOfOne && !(await this.organizationMention.openWarningModal())) throw new OutsideRefusal($localize`Nothing has been saved.`);
    // Without a loaded record the empty object leaves id undefined, which leads to adding. With
    // one, updated_at goes back as it was loaded, so the server can tell which state the edit
    // started from. The category is sent for a new item only, so an edit doesn't move the item.
    const { id, updated_at } = this.page.record() ?? {};
    return id
      ? this.faqAdminApi.updateItem(id, { ...entered, updated_at }).catch(keepRefusal)
      : this.faqAdminApi.addItem({ ...entered, category_id: Number(this.params['category']) });
  };
}
