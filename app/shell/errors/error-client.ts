/** The pieces of the reporting client that are in use, so that its others are not loaded. */
export { captureException, init, setTag } from '@sentry/angular';
