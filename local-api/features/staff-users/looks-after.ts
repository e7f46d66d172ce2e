import { CompanyId } from '@frontend/global/company/company';
import type { Call } from '../../core/call';
import { type User, isStaff } from '../../core/user';

/** Staff of the product's own organization look after everybody, others after their own. */
export const looksAfter = ({ me }: Pick<Call, 'me'>, { organization }: User): boolean =>
  isStaff(me) && [CompanyId.Keystead as string, organization].includes(me.organization);

/** To whom something of this customer can be given. */
export const mayTakeOver = (colleague: User, customer: User | undefined): boolean =>
  !!customer && !colleague.is_deleted && looksAfter({ me: colleague }, customer);
