import { askConfig, brandPage } from './branding';

const config = await askConfig(['organizations']);
if (config) brandPage(config.organizations);
