/*
 * Hands staff a session in which they work as one of their customers. The customer is looked up
 * first and refused if deleted or of another host's organization; the act is then traced, and only
 * after that are tokens made, so a refused request leaves neither trace nor session.
 */
import { TimelineAction } from '@app/features/calendar/timeline/api/timeline';
import { forbidden } from '../../core/errors';
import { routes } from '../../core/feature';

import { receive, text } from '../../core/fields';
import { isOfHost } from '../../core/user';
import { workAs } from '../accounts/sessions';
import { customerIn, mayWorkAs } from './access';
import { trace } from './traces';

export const loginAsRoutes = routes((api) => {
  api.get('/auth/login-as/:id', { ...mayWorkAs, backOffice: true }, (call) => {
    const user = customerIn(call);
    // The request is a GET, so the fingerprint is taken from the query and goes through the same
    // field rules as a body.
    const { fingerprint } = receive(call, { fingerprint: text(200) }, { fingerprint: call.query['fingerprint'] });
    if (user.is_deleted) throw forbidden('This account has been deleted.');
    if (!isOfHost(call, user)) throw forbidden('This user belongs to another organization. Open its own address to sign in as them.');
    trace(call, user, TimelineAction.SignedInAs);
    const { access_token, refresh_token } = workAs(call, user, fingerprint);
    return { access_token, refresh_token, user_id: user.id };
  });
});
