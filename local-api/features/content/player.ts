import { embedAddress } from '@app/back-office/content/api/embed-code';
import { escapeHtml } from '@app/ui/services/text/escape-html';
import { framePolicy } from '../../core/content-policy';
import { notFound } from '../../core/errors';
import { routes } from '../../core/feature';

/** The player of a podcast, for the sandbox in which it is tried. */
export const playerRoutes = routes((api) => {
  api.get('/admin/podcasts/player', { open: true }, (call) => {
    const address = embedAddress(String(call.query['code']));
    // Opened by itself, it would show pages of others under this address.
    if (!address || call.asked.headers['sec-fetch-dest'] !== 'iframe') throw notFound();
    call.answerHeaders['content-type'] = 'text/html; charset=utf-8';
    call.answerHeaders['content-security-policy'] = framePolicy;
    return `<!doctype html>
<title>Player</title>
<style>body { margin: 0 } iframe { display: block; width: 100%; height: 100vh; border: 0 }</style>
<iframe src="${escapeHtml(address)}" title="Player"></iframe>`;
  });
});
