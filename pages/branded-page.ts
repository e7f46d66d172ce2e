import { askConfig, brandPage } from './branding';

void askConfig(['organizations']).then((config) => config && brandPage(config.organizations));
