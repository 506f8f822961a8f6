import { Asset } from './Asset';

/** The parsed content of a JSON file. */
export class JsonAsset extends Asset {
  static override readonly typeName = 'JsonAsset';

  constructor(
    name: string,
    readonly json: unknown,
  ) {
    super(name);
  }
}
