import { CounterWorker } from './counter-worker';
import { serve } from './tab-worker';

serve(new CounterWorker());
