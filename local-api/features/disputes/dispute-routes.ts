import { DisputeResolutionStatus } from '@app/back-office/disputes/api/dispute';
import { disputeResolutionEStatus } from '@app/back-office/disputes/api/dispute-labels';
import { DisputeAssigneePermission, SupportPermission } from '@app/back-office/shell/api/staff-permissions';
import { EntityKind } from '@app/core/model/entity-kind';
import { TimelineAction } from '@app/features/calendar/timeline/api/timeline';
import { PaymentSourceAddonType } from '@app/features/payments/api/customer-source';
import { itemDocument } from '../../core/document';
import { invalid } from '../../core/errors';
import { routes } from '../../core/feature';
import { choice, idOf, optional } from '../../core/fields';
import { fullName } from '../../core/user';
import { users } from '../accounts/users';
import { customerSources } from '../payments/customer-sources';
import { userIn } from '../staff-users/access';
import { mayTakeOver } from '../staff-users/looks-after';
import { remember } from '../timeline/history';
import { disputes, payoutReversals } from './disputes';
import { chargeLandlord, recreateTransfer, retry, reverseTransfer } from './dispute-money';

export const disputeRoutes = routes((api) => {
  const access = { staff: SupportPermission };
  api.resource('/payments/disputes', disputes, {}, access);
  api.resource('/payments/payout_reversals', payoutReversals, {}, access);
  api.patch('/payments/disputes/:id', access, (call) => {
    const dispute = call.row(disputes);
    const sent = call.body({
      assignee_id: optional(idOf('user')),
      resolution_status: optional(choice(Object.values(DisputeResolutionStatus))),
    });
    const assignee = call.store.find(users, sent.assignee_id);
    if (assignee && !(DisputeAssigneePermission.view(assignee.role) && mayTakeOver(assignee, call.store.find(users, dispute.user_id)))) {
      throw invalid({ assignee_id: 'Choose a colleague who looks after disputes.' });
    }
    if (assignee && assignee.id !== dispute.assignee_id) {
      remember(call, EntityKind.Disputes, dispute.id, TimelineAction.Assigned, { text: fullName(assignee) });
    }
    if (sent.resolution_status && sent.resolution_status !== dispute.resolution_status) {
      const text = disputeResolutionEStatus[sent.resolution_status]?.text;
      remember(call, EntityKind.Disputes, dispute.id, TimelineAction.ChangedStatus, { text });
    }
    const changes = {
      ...(sent.assignee_id && { assignee_id: sent.assignee_id }),
      ...(sent.resolution_status && { resolution_status: sent.resolution_status }),
    };
    return itemDocument(call, disputes, call.store.change(disputes, dispute.id, changes));
  });
  api.post('/payments/:gateway/disputes/:id/charge', access, chargeLandlord);
  api.post('/payments/:gateway/disputes/:id/recreate_transfer', access, recreateTransfer);
  api.post('/payments/:gateway/payout_reversals/:id/retry', access, retry);
  api.post('/payments/:gateway/payout_reversals/:id/reverse_transfer', access, reverseTransfer);
  api.get('/admin/payments/:gateway/users/:id/sources', access, (call) => {
    const found = call.store.by(customerSources, 'userId', userIn(call).id);
    return {
      list: found.map(({ created_at, details, id, is_default, last4, setup, type }) => {
        const addon = { addon_type: PaymentSourceAddonType.SetupIntent, addon_id: setup.token, details: { status: setup.status } };
        return { id, type, last4, is_default, created_at, details, addons: [addon] };
      }),
    };
  });
});
