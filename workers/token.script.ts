import { TokenWorker } from './token-worker';
import { serve } from './tab-worker';

serve(new TokenWorker());
