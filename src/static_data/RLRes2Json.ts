import { RLRes1Json } from './RLRes1Json';

/** The small resource lands of the new world. */
export class RLRes2Json extends RLRes1Json {
  static override readonly FILE_NAME = 'RLRes2';
}
