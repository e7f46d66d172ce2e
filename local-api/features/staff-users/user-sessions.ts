/*
 * Lets staff see where a user is signed in, and end one session or all of them. Each route gets
 * its user through visitorIn before it shows or ends anything, and both ways of ending leave a
 * trace on that user.
 */
import { TimelineAction } from '@app/features/calendar/timeline/api/timeline';
import { notFound } from '../../core/errors';
import { routes } from '../../core/feature';
import { sessionTable } from '../../core/tables';
import { endSession, loginSessions } from '../account-settings/login-sessions';
import { endSessions } from '../accounts/sessions';
import { mayEndSessions, visitorIn } from './access';
import { trace } from './traces';

export const userSessionRoutes = routes((api) => {
  api.get('/admin/users/:id/sessions', mayEndSessions, (call) => loginSessions(call, visitorIn(call).id));

  api.delete('/admin/users/:id/sessions', mayEndSessions, (call) => {
    const user = visitorIn(call);
    endSessions(call, user.id);
    trace(call, user, TimelineAction.ChangedPart, { text: 'where this user is signed in: all sessions have ended' });
  });

  api.delete('/admin/sessions/:id', mayEndSessions, (call) => {
    // The id in this path is that of a session, so the user has to be found through its row.
    const session = call.store.find(sessionTable, call.id);
    if (!session) throw notFound();
    // Must come before endSession: it is the only place where this route looks at whose session it
    // is.
    const user = visitorIn(call, session.userId);
    endSession(call, user.id, session.id);
    trace(call, user, TimelineAction.ChangedPart, { text: 'where this user is signed in: one session has ended' });
  });
});
