import { AuthWorker } from './auth-worker';
import { serve } from './tab-worker';

serve(new AuthWorker());
