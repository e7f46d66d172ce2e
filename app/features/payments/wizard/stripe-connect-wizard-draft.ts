import { HttpErrorResponse, HttpStatusCode } from '@angular/common/http';
import { Injectable, computed, inject, signal } from '@angular/core';
import { UserService } from '@app/core/user/user.service';
import { ModalService } from '@app/ui/modal/modal.service';
import { UIRouter } from '@uirouter/core';
import { firstValueFrom } from 'rxjs';
import { PaymentAccountMetaQuery } from '../api/payment-account-query';
import {
  PaymentAccountBusinessType,
  type StripeConnectAccount,
  type StripeConnectEntity,
  type StripeConnectPerson,
} from '../api/stripe-connect-account';
import { StripeConnectAccountApi } from '../api/stripe-connect-account.api';
import { StripeConnectAccountHelper } from '../api/stripe-connect-account.helper';
import { StripeConnectWizardBusinessApi } from '../api/stripe-connect-wizard-business.api';
import { StripeConnectWizardIndividualApi } from '../api/stripe-connect-wizard-individual.api';
import { StripeConnectWizardApi } from '../api/stripe-connect-wizard.api';

/** The account that the wizard opens, one step after another. Its id stands in the address, for a reload and the next visit. */
@Injectable()
export class StripeConnectWizardDraft {
  private readonly businessApi = inject(StripeConnectWizardBusinessApi);
  private readonly individualApi = inject(StripeConnectWizardIndividualApi);
  private readonly modalService = inject(ModalService);
  private readonly router = inject(UIRouter);
  private readonly stripeConnectAccountApi = inject(StripeConnectAccountApi);
  private readonly stripeConnectWizardApi = inject(StripeConnectWizardApi);

  readonly holder = inject(UserService).master();
  readonly entity = signal<Partial<StripeConnectEntity>>({});
  readonly owners = signal<readonly StripeConnectPerson[]>([]);
  readonly isInstant = signal(false);
  /** Not where the host knows all about them. */
  readonly isRepresentativeAsked = signal(true);
  private readonly accounts = signal<readonly StripeConnectAccount[]>([]);

  readonly isCompany = computed(() => this.entity().business_type === PaymentAccountBusinessType.Company);
  /** Whether another account is there besides. */
  readonly isFurther = computed(() => this.accounts().some(({ gateway_account_id }) => gateway_account_id !== this.entity().id));

  get id(): string {
    return this.entity().id!;
  }

  /** On an earlier visit. */
  get hasBank(): boolean {
    return !!this.accounts().find(({ gateway_account_id }) => gateway_account_id === this.entity().id)?.meta?.sources_count;
  }

  async load(): Promise<Partial<StripeConnectEntity>> {
    const { accountId, business_type } = this.router.globals.params;
    const everything = new PaymentAccountMetaQuery({ custom: { take: 9999 } });
    const { list, meta } = await firstValueFrom(this.stripeConnectAccountApi.getAccounts(everything));
    // Nobody can open another one before that.
    const unfinished = list.find((account) => StripeConnectAccountHelper.isAccountUnverified(account));
    const id = accountId ?? unfinished?.gateway_account_id;
    const entity = id && (await this.find(id));
    if (entity?.id !== (accountId ?? undefined)) await this.keepId(entity?.id);
    this.entity.set(entity ?? { business_type });
    this.accounts.set(list);
    this.isInstant.set(meta.is_instant_verification_enabled);
    this.isRepresentativeAsked.set(!isComplete(entity?.meta?.representative));
    this.owners.set(entity && this.isCompany() ? await firstValueFrom(this.stripeConnectAccountApi.getOwners(entity.id)) : []);
    return this.entity();
  }

  async savePersonal(body: object): Promise<void> {
    const id = await this.open();
    this.merge(await this.individualApi.createGeneral(id, { ...body, email: this.holder.email }));
  }

  async saveBusiness(body: object): Promise<void> {
    const id = await this.open();
    this.merge(await this.businessApi.createGeneral(id, body));
    await this.settleRepresentative(id);
  }

  async saveRepresentative(body: object): Promise<void> {
    const { id } = this;
    const sent = { ...body, email: this.holder.email };
    // One that this page has not heard of shall not get a second beside them.
    const known = this.entity().meta?.representative?.id ?? (await this.businessApi.getRepresentative(id))?.id;
    const representative = known
      ? await this.businessApi.updateRepresentative(id, known, sent)
      : await this.businessApi.addRepresentative(id, sent);
    this.merge({ meta: { representative } });
  }

  submit(): Promise<StripeConnectEntity> {
    return this.stripeConnectAccountApi.submitAccount(this.id);
  }

  /** Whoever leaves takes the account back that the wizard has begun. False when they stay. */
  async giveUp(): Promise<boolean> {
    if (!(await this.modalService.confirmLeave())) return false;
    try {
      const query = new PaymentAccountMetaQuery({ filter: { account_id: this.id } });
      const { list } = await firstValueFrom(this.stripeConnectAccountApi.getAccounts(query));
      // One that was submitted, or that has a bank, may have money on its way. It stays, and so does one that the host doesn't let go.
      const isEmpty = list.some((account) => StripeConnectAccountHelper.isAccountUnverified(account) && !account.meta?.sources_count);
      if (isEmpty) await this.stripeConnectAccountApi.deleteAccount(this.id);
    } catch (error) {
      if (!(error instanceof HttpErrorResponse)) throw error;
    }
    return true;
  }

  /** Somebody else may have deleted it. Any other failure says nothing about the account, and a new one beside it would be one too many. */
  private async find(id: string): Promise<StripeConnectEntity | undefined> {
    try {
      return await this.stripeConnectAccountApi.getEntity(id, { with_meta: { representative: true } });
    } catch (error) {
      if (error instanceof HttpErrorResponse && error.status === HttpStatusCode.NotFound) return undefined;
      throw error;
    }
  }

  /** The id is kept at once: whatever fails after this, a reload goes on with the same account. */
  private async open(): Promise<string> {
    const { id: known, business_type } = this.entity();
    if (known) return known;
    const { id, meta } = await this.stripeConnectWizardApi.createAccount(business_type!);
    this.merge({ id, meta: { representative: meta?.representative ?? null } });
    await this.keepId(id);
    return id;
  }

  private async keepId(accountId?: string): Promise<void> {
    await this.router.stateService.go('.', { accountId: accountId ?? null }, { location: 'replace' });
  }

  /** The host may have told who speaks for the company. */
  private async settleRepresentative(id: string): Promise<void> {
    const told = this.entity().meta?.representative;
    if (!told) return;
    const known = await this.businessApi.getRepresentative(id);
    // Those whom it doesn't take are asked for.
    const representative = known ?? (await this.businessApi.addRepresentative(id, told).catch(() => told));
    this.merge({ meta: { representative } });
    this.isRepresentativeAsked.set(!isComplete(representative));
  }

  private merge(entity: Partial<StripeConnectEntity>): void {
    this.entity.update((before) => ({ ...before, ...entity }));
  }
}

const isComplete = (person?: StripeConnectPerson | null): boolean => person?.requirements?.eventually_due.length === 0;
