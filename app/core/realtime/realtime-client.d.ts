/** The realtime client for browsers. The package's own entry is the one for Node, which needs Node's modules. */
declare module 'pusher-js/dist/web/pusher.js' {
  export { default } from 'pusher-js';
}
