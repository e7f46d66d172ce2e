/**
 * Holds fixed settings; only production depends on the Vite build.
 */
export const environment = {
  production: import.meta.env.PROD,
  isSharedWorkerSupported: true,
  cache: { maxAge: 3_600_000 },
  notify: { delay: 6000, animationTime: 300 },
  log: { networkErrors: false },
};
