import Pusher from 'pusher-js/worker';
import { SocketWorker } from './socket-worker';
import { serve } from './tab-worker';

serve(new SocketWorker((key, options) => new Pusher(key, options)));
