/*
 * Holds the text of a file as a named asset.
 */
import { Asset } from './Asset';

export class TextAsset extends Asset {
  static override readonly typeName = 'TextAsset';

  constructor(
    name: string,
    readonly text: string,
  ) {
    super(name);
  }
}
