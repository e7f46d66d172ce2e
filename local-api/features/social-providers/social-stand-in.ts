/** How the configuration names a provider of `stand-ins.ts`, below the address of the API that was asked. */
export const socialStandIn = (api: string, provider: 'google' | 'facebook' | 'apple-id') => ({
  enabled: true,
  client_id: 'local',
  sdk_url: `${api}/dev/social/${provider}`,
});
