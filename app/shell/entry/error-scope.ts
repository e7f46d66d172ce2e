/** The pieces of the reporting client that are in use here, so that its others are not loaded. */
export { setTag, setUser } from '@sentry/angular';
