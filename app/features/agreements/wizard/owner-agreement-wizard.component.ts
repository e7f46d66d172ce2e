/*
 * Drives the steps by which a manager creates an agreement with an owner or goes on with a draft
 * of it. Loading fetches the owner, the groups of co-owners and, if the URL holds an id, the
 * agreement, and fills the forms that the steps share. Saving the terms creates the agreement and
 * keeps it in the `agreement` signal, which the property step and the final request read, so the
 * terms have to be saved before them. Documents and signature stay in their forms until the final
 * request carries both.
 */
import { ChangeDetectionStrategy, Component, computed, inject, signal } from '@angular/core';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import { BreadcrumbService } from '@app/core/router/breadcrumb.service';
import { WayBack } from '@app/core/router/way-back';
import { OwnerRoute } from '@app/features/contacts/contact/api/contact-route';
import { AgreementStatus } from '@app/features/contacts/owner/api/owner-agreement';
import type { Owner } from '@app/features/contacts/owner/api/owner';
import { OwnerTab } from '@app/features/contacts/owner/api/owner-tab';
import { OwnerApi } from '@app/features/contacts/owner/api/owner.api';
import { BtnDirective } from '@app/ui/buttons/btn.directive';
import {
  PlaceholderActionsDirective,
  PlaceholderDescriptionDirective,
  PlaceholderTitleDirective,
} from '@app/ui/display/placeholders/placeholder-slots';
import { PlaceholderComponent } from '@app/ui/display/placeholders/placeholder.component';
import { NotifyService } from '@app/ui/notify/notify.service';
import { KsWizardStepDirective, WizardLayoutComponent } from '@app/ui/patterns/wizard/wizard-layout.component';
import { WizardPage } from '@app/ui/patterns/wizard/wizard-page';
import { Wizard } from '@app/ui/wizard/wizard';
import { UIRouter } from '@uirouter/core';
import { firstValueFrom } from 'rxjs';
import {
  type AgreementOwner,
  type AgreementProperty,
  type ManagerAgreement,
  OwnerAgreementConfig,
  OwnerAgreementStage,
  OwnerAgreementType,
} from '../api/owner-agreement-record';
import { OwnerAgreementApi } from '../api/owner-agreement.api';
import { AgreementPropertyTableComponent } from '../shared/agreement-property-table.component';
import { OwnerAgreementEmailActionService } from './owner-agreement-email-action.service';
import { OwnerAgreementOwnershipComponent } from './owner-agreement-ownership.component';
import { OwnerAgreementSignatureComponent } from './owner-agreement-signature.component';
import { OwnerAgreementTemplateComponent } from './owner-agreement-template.component';
import { OwnerAgreementTermsComponent } from './owner-agreement-terms.component';
import {
  OwnerAgreementOwnersForm,
  OwnerAgreementPropertyForm,
  OwnerAgreementSignatureForm,
  OwnerAgreementTemplateForm,
  OwnerAgreementTermsForm,
} from './owner-agreement.form';

/**
 * Passed from `load` to `begin`. The agreement itself isn't part of it, but travels through the
 * `agreement` signal.
 */
interface Loaded {
  owner: Owner;
  /**
   * Each inner list is one group of co-owners. The form keeps a group by its index here, so the
   * order has to stay the same between loading and saving.
   */
  relations: AgreementOwner[][];
}

/** What a manager agrees upon with the owners of some properties. */
@Component({
  selector: 'owner-agreement-wizard',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    AgreementPropertyTableComponent,
    BtnDirective,
    KsWizardStepDirective,
    OwnerAgreementOwnershipComponent,
    OwnerAgreementSignatureComponent,
    OwnerAgreementTemplateComponent,
    OwnerAgreementTermsComponent,
    PlaceholderActionsDirective,
    PlaceholderComponent,
    PlaceholderDescriptionDirective,
    PlaceholderTitleDirective,
    RouterLinkDirective,
    WizardLayoutComponent,
  ],
  templateUrl: './owner-agreement-wizard.component.html',
})
export class OwnerAgreementWizardComponent {
  private readonly emailAction = inject(OwnerAgreementEmailActionService);
  private readonly notifyService = inject(NotifyService);
  private readonly ownerAgreementApi = inject(OwnerAgreementApi);
  private readonly ownerApi = inject(OwnerApi);
  private readonly router = inject(UIRouter);
  private readonly wayBack = inject(WayBack);
  /**
   * Read once, when the component is created. Field initializers run from top to bottom, so this
   * has to stand below `router` and above `exitLink`.
   */
  private readonly ownerId = Number(this.router.globals.params['owner_id']);

  protected readonly exitLink = `${OwnerRoute.View(this.ownerId)}?tab=${OwnerTab.Agreements}`;
  protected readonly terms = new OwnerAgreementTermsForm();
  protected readonly parties = new OwnerAgreementOwnersForm();
  protected readonly chosen = new OwnerAgreementPropertyForm();
  protected readonly documents = new OwnerAgreementTemplateForm();
  protected readonly signature = new OwnerAgreementSignatureForm();
  /**
   * Undefined until a draft has been loaded or the terms have been saved for the first time.
   * Whether it is set decides between creating and updating.
   */
  protected readonly agreement = signal<ManagerAgreement | undefined>(undefined);
  protected readonly properties = signal<readonly AgreementProperty[]>([]);
  /** The documents have been looked at, and some are unfinished. */
  protected readonly isIncomplete = signal(false);

  protected readonly page = new WizardPage<Loaded>({
    param: null,
    list: { name: $localize`Owners`, link: OwnerRoute.List },
    load: () => this.load(),
    begin: (loaded) => this.begin(loaded),
  });
  /**
   * True for a sole owner or for a member of at least one group. It can be read only once the page
   * has its record, as destructuring an undefined one would throw.
   */
  protected readonly hasProperties = computed(() => {
    const { owner, relations } = this.page.record()!;
    return !!owner.has_sole_ownership || relations.length > 0;
  });

  constructor() {
    inject(BreadcrumbService).addLinkCrumb($localize`Agreement`);
  }

  private async load(): Promise<Loaded> {
    const id = this.router.globals.params['id'] as number | undefined;
    // The requests run side by side, and one failure rejects the whole load. Without an id in the
    // URL the third entry is simply undefined.
    const [owner, relations, agreement] = await Promise.all([
      firstValueFrom(this.ownerApi.getItem(this.ownerId)),
      firstValueFrom(this.ownerAgreementApi.getRelations(this.ownerId)),
      id ? firstValueFrom(this.ownerAgreementApi.getAgreement(id)) : undefined,
    ]);
    // Terms can be edited in a draft only, so for any other status the user is sent on and told
    // why.
    if (agreement && agreement.status !== AgreementStatus.Draft) {
      this.wayBack.goOn(this.exitLink);
      this.notifyService.info($localize`This agreement was sent already, so its terms stay as they are.`);
    }
    if (agreement) this.terms.update(agreement);
    // A saved type wins. Otherwise two groups and no sole ownership give `Ownerships`, while no
    // groups at all, or sole ownership, give `SoleOwner`.
    const type =
      agreement?.type ?? (relations.length && !owner.has_sole_ownership ? OwnerAgreementType.Ownerships : OwnerAgreementType.SoleOwner);
    // Compares without regard to order: agreement owners [3, 7] match a group with the ids 7 and
    // 3, but not one with 3, 7 and 9. Without an agreement the length is compared to undefined, so
    // no group matches.
    const isOf = (group: AgreementOwner[]) =>
      group.length === agreement?.owners.length && group.every((each) => agreement.owners.includes(each.id));
    // `findIndex` gives -1 if no group matches, which is raised to 0 so that the first group is
    // preselected.
    this.parties.setValue({ type, group: Math.max(relations.findIndex(isOf), 0) });
    // Awaited before returning, because `begin` reads the agreement to tell which steps are
    // completed.
    if (agreement) await this.take(agreement);
    return { owner, relations };
  }

  /**
   * Makes an agreement the current one, after loading as well as after saving. The properties are
   * fetched first, so a failed request leaves both signals and the boxes as they were.
   */
  private async take(agreement: ManagerAgreement): Promise<void> {
    const properties = await firstValueFrom(this.ownerAgreementApi.getProperties(agreement.id));
    this.agreement.set(agreement);
    this.properties.set(properties);
    this.chosen.show(properties);
  }

  private begin({ relations }: Loaded): Wizard {
    // A new agreement has no `steps_info` yet, so both flags are undefined then.
    const { terms, property } = this.agreement()?.steps_info ?? {};
    return new Wizard({
      categories: { Terms: $localize`Terms`, Properties: $localize`Properties`, AgreementSignature: $localize`Signature` },
      steps: [
        { id: 'Terms', category: 'Terms', title: $localize`Agreement terms`, control: this.terms, isCompleted: terms },
        {
          id: 'Ownership',
          category: 'Terms',
          title: $localize`Owners`,
          description: $localize`Select the owner or the owner cluster you want to include to the property manager agreement and create automatic fees.`,
          control: this.parties,
          isCompleted: terms,
          // Sends the values of both steps in this category, as the first one has no save of its
          // own.
          save: () => this.saveTerms(relations),
        },
        {
          id: 'Properties',
          category: 'Properties',
          title: $localize`Properties & Recurring fees`,
          description: $localize`Review the list of the properties and fees. The selected properties will become a part of the agreement addendum.`,
          control: this.chosen,
          isCompleted: property,
          save: () => this.saveProperties(),
        },
        {
          id: 'AgreementTemplate',
          category: 'AgreementSignature',
          title: $localize`Property management agreements`,
          description: $localize`You can include the terms and conditions of this property management agreement that comply with the local laws and regulations, and clearly communicate the rights and obligations under the agreement. You can add up to ${OwnerAgreementConfig.MAX_TEMPLATES} agreements & disclosures to be signed (optional).`,
          control: this.documents,
          // Sends nothing, and only checks the rows. The documents go out with `send`.
          save: async () => this.checkDocuments(),
        },
        {
          id: 'Signature',
          category: 'AgreementSignature',
          title: $localize`E-Signature`,
          description: $localize`E-signature allows your owners to sign the agreement using their phone (or other devices). After signing, you and your owners will get a pdf copy attached to the property in their ${window.company.title}:company: account. Your owners can download/print a copy at any time.`,
          control: this.signature,
          // A function, so that the label follows the switch: it reads the form anew at each call.
          nextText: () => (this.signature.value.is_signature_required ? $localize`Send to sign` : $localize`Create`),
        },
      ],
      savedBy: 'category',
      send: () => this.send(),
      sent: () => {
        this.notifyService.success(
          this.signature.value.is_signature_required
            ? $localize`Invitation to sign a property management agreement is sent!`
            : $localize`The property management agreement is sent to owner(s).`,
        );
        this.wayBack.goOn(this.exitLink);
      },
    });
  }

  private async saveTerms(relations: AgreementOwner[][]): Promise<void> {
    const { type, group } = this.parties.getRawValue();
    // For groups [[4], [4, 9]] and `group` 1 the owners are 4 and 9. A sole owner is the contact
    // from the URL, whatever `group` holds.
    const owners = type === OwnerAgreementType.SoleOwner ? [this.ownerId] : relations[group]!.map(({ id }) => id);
    // Taken out of the rest so that a fee of 0 can be sent as null, meaning none.
    const { termination_fees, ...terms } = this.terms.getRawValue();
    const body = { ...terms, termination_fees: termination_fees || null, type, owners, step: OwnerAgreementStage.Terms };
    // Going back to this step and saving again updates the same agreement instead of creating a
    // second one.
    const known = this.agreement()?.id;
    const agreement = await (known ? this.ownerAgreementApi.updateAgreement(known, body) : this.ownerAgreementApi.createAgreement(body));
    // A reload goes on with this one.
    if (!known) await this.router.stateService.go('.', { id: agreement.id }, { location: 'replace' });
    // Fetches the properties again after an update too, so the boxes show what the server holds,
    // and ticks that weren't saved are lost.
    await this.take(agreement);
    this.notifyService.success($localize`Changes have been saved`);
  }

  /**
   * False keeps the user on the step, as nothing has been saved then. The agreement is sure to
   * exist here, since saving the terms has set it.
   */
  private async saveProperties(): Promise<unknown> {
    const property = this.chosen.chosen;
    if (!property.length) {
      this.notifyService.error($localize`Select at least one property`);
      return false;
    }
    await this.ownerAgreementApi.updateProperties(this.agreement()!.id, { property });
    this.notifyService.success($localize`Changes have been saved`);
    return true;
  }

  /**
   * The result goes two ways: into the signal for the template to show, and back to the wizard to
   * hold the step.
   */
  private checkDocuments(): boolean {
    this.isIncomplete.set(!this.documents.isWhole);
    if (this.isIncomplete()) this.notifyService.error($localize`Check all templates`);
    return !this.isIncomplete();
  }

  /** False when an address is still missing, and isn't added now. */
  private async send(): Promise<unknown> {
    const { id, ownerClients } = this.agreement()!;
    // Catches an empty address as well as a missing one.
    const unreached = ownerClients.filter(({ email }) => !email);
    if (this.signature.value.is_signature_required && unreached.length) {
      // Nothing is sent when the addresses aren't completed, and the wizard stays open for another
      // try.
      if (!(await this.emailAction.updateEmails(unreached))) return false;
      // Read again so that the signal holds the new addresses, and a repeated attempt doesn't ask
      // for them once more.
      this.agreement.set(await firstValueFrom(this.ownerAgreementApi.getAgreement(id)));
    }
    // `value` leaves out disabled controls. With the switch off, the signature part is therefore
    // just `is_signature_required: false`, without consent or signature.
    return this.ownerAgreementApi.sign(id, {
      ...this.documents.getRawValue(),
      ...(this.signature.value as { is_signature_required: boolean }),
    });
  }
}
