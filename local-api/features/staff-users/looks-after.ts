import { CompanyId } from '@frontend/global/company/company';
import type { Call } from '../../core/call';
import { type User, isStaff } from '../../core/user';

/** Staff of the product's own organization look after everybody, others after their own. */
export const looksAfter = ({ me }: Call, { organization }: User): boolean =>
  isStaff(me) && [CompanyId.Keystead as string, organization].includes(me.organization);
