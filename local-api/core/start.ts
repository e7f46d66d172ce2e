import { type Api, createApi } from './api';
import type { DataFolder } from './data';
import { type Load, loadParts } from './load-parts';

export const start = async (load: Load, data: DataFolder): Promise<Api> => createApi(await loadParts(load), data);
