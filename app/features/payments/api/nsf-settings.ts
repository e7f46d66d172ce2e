import type { UserRole } from '@app/core/user/user-role';
import type { PaymentGateway } from './payment-gateway';

/** What happens when a bank payment bounces. Until somebody bears the fee, it costs nobody anything. */
export interface NsfSettings {
  responsible: UserRole.Landlord | UserRole.Tenant | null;
  create_invoice_for_tenant: boolean;
  tenant_invoice_amount: number | null;
  /** The landlord's saved card that pays the fee, by the provider's id. */
  card_id: string | null;
  card_gateway: PaymentGateway | null;
}

export const NSF_FEE_DEFAULT_INVOICE_AMOUNT = 25;
