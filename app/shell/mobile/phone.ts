import { PhoneBridge } from './phone-bridge';

// Before the application's own scripts, which look for it at once.
if (window.phoneShell) window.mobile = new PhoneBridge(window.phoneShell);
