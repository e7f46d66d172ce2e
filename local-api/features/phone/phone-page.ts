/*
 * Serves the page at "/dev/phone", which shows the application in a frame the size of a phone with
 * controls beside it, and the browser scripts that run it. The markup comes from `CONTENT`, and a
 * small inline script either starts the desk or moves the browser to the phone's own host first.
 */
import { browserScript } from '../../core/browser-script';
import { notFound } from '../../core/errors';
import { routes } from '../../core/feature';
import { ownPage } from '../../core/own-page';

/**
 * The desk finds its parts by the ids here, the settings by the names of the fields, and its
 * actions by the values of the buttons, so these must change together with desk.ts. The frame
 * loads "/" from the same origin as the page, without which the desk could not call into its
 * window.
 */
const CONTENT = `
  <style>
    main { max-width: 1100px; }
    .desk { display: grid; grid-template-columns: 375px minmax(0, 1fr); gap: 32px; align-items: start; }
    iframe { width: 375px; height: 740px; border: 0; border-radius: 12px; background: #fff; box-shadow: 0 0 0 8px #102a43; }
    .side { display: grid; gap: 24px; }
    .side > * { margin: 0; }
    form, .row { display: flex; flex-wrap: wrap; gap: 12px; align-items: end; }
    label { font-size: 13px; }
    label > :is(input:not([type='checkbox']), select) { display: block; box-sizing: border-box; height: 36px; padding: 0 8px; border: 1px solid #bcccdc; border-radius: 6px; background: #fff; color: #102a43; font: inherit; }
    #plugins { display: grid; grid-template-columns: repeat(auto-fill, minmax(150px, 1fr)); width: 100%; gap: 4px 12px; }
    .side button { display: inline-block; width: auto; height: 36px; padding: 0 12px; border: 1px solid #bcccdc; border-radius: 6px; background: #fff; color: #102a43; }
    #log { max-height: 320px; margin: 0; padding: 0; overflow: auto; border-radius: 8px; background: #fff; font-size: 13px; list-style: none; }
    #log:empty::after { content: 'Nothing yet.'; display: block; padding: 12px; color: #486581; }
    #log li { padding: 8px 12px; overflow-wrap: anywhere; }
    #log time { float: right; color: #486581; }
    @media (max-width: 800px) { .desk { grid-template-columns: 1fr; } }
  </style>
  <p>At the left the application as the phone apps load it, at the right what their native side does and is asked for.</p>
  <div class="desk">
    <iframe src="/" title="The phone app" allow="geolocation"></iframe>
    <div class="side">
      <form id="settings">
        <label>System <select name="platform"><option value="ios">iOS</option><option value="android">Android</option></select></label>
        <label>Its version <input name="osVersion" size="6"></label>
        <label>App <input name="buildVersion" size="6"></label>
        <label>Pages <input name="versionOfUpdate" size="6"></label>
        <div id="plugins"></div>
      </form>
      <div class="row">
        <button value="hide">Hide the app</button>
        <button value="resume">Resume it</button>
      </div>
      <div class="row">
        <label>Notification <input id="payload" list="payloads" value="action=message"></label>
        <datalist id="payloads"><option value="action=message"><option value="action=message&thread_id=1"><option value="action=notification"></datalist>
        <button value="deliver">Deliver</button>
        <button value="tap">Tap</button>
      </div>
      <div class="row">
        <label>Dynamic link <input id="link" value="apply_listing_id=1"></label>
        <button value="link">Open</button>
      </div>
      <div class="row"><h2>What the page has asked for</h2><button value="clear">Clear</button></div>
      <ol id="log"></ol>
    </div>
  </div>`;

/** A phone shares neither tokens nor storage with the browser's tabs: so it has an origin of its own. */
const SCRIPT = `
  import { startDesk } from '/dev/phone/desk';
  if (location.host.startsWith('phone.')) startDesk();
  else location.replace(location.href.replace(/\\/\\/\\w+/, '//phone'));
`;

/**
 * The desk imports './shell', which the browser asks for under the same path, so both names have
 * to be listed.
 */
const SCRIPTS = ['shell', 'desk'];

export const phoneRoutes = routes((api) => {
  // On another host the inline script swaps the first word of the host name, so that `app.test`
  // becomes `phone.test`, and `startDesk` runs only after that move. The backslashes of its
  // pattern are doubled because the template string would swallow single ones.
  api.get('/dev/phone', { open: true }, (call) => ownPage(call, { title: 'The phone app on a desk', content: CONTENT, script: SCRIPT }));
  api.get('/dev/phone/:script', { open: true }, (call) => {
    const name = call.asked.params['script']!;
    // The name comes from the URL, so it is compared with the list before it is used to look for a
    // file in this folder.
    if (!SCRIPTS.includes(name)) throw notFound();
    return browserScript(call, import.meta.dirname, name);
  });
});
