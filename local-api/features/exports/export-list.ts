import type { Call } from '../../core/call';
import { notFound } from '../../core/errors';
import { routes } from '../../core/feature';
import { type ExportRow, deleteExport, exported, recordOf } from './kept-exports';

const ownOf = (call: Call): readonly ExportRow[] => call.store.by(exported, 'userId', call.me.id).filter(({ is_preview }) => !is_preview);

/** The newest first. */
function list(call: Call) {
  const own = [...ownOf(call)].sort((one, other) => other.created_at.localeCompare(one.created_at) || other.id - one.id);
  const { list: page, pagination } = call.page(own);
  return { list: page.map((row) => recordOf(call, row, call.origin)), pagination };
}

export const exportListRoutes = routes((api) => {
  api.get('/export', list);
  api.delete('/export/:id', (call) => {
    const row = ownOf(call).find(({ id }) => id === call.id);
    if (!row) throw notFound();
    deleteExport(call, row);
    return {};
  });
  api.post('/export/reset', (call) => {
    for (const row of ownOf(call)) deleteExport(call, row);
    return {};
  });
});
