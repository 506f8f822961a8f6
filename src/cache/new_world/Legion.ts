import { Model } from '@/cache/Model';

/** The player's legion in the new world. */
export class Legion extends Model {
  constructor() {
    super('Legion');
  }
}
