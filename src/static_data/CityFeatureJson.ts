import { BaseStaticDataJson } from './BaseStaticDataJson';
import { handedIn } from './handedIn';

/** Specialities of cities in the world. */
export class CityFeatureJson extends BaseStaticDataJson<{ ident: number; name: string }> {
  static readonly FILE_NAME = 'CityFeature';
  protected readonly topKey = 'Feature';

  /** The names of a city's features; their ids come separated by ",". */
  getFeatures(ids: string): string {
    if (!ids) {
      return handedIn.tables().localText.getLangByKey('world.nocityfeature');
    }
    return ids
      .split(',')
      .map((id) => this.getItemById(id)?.name)
      .filter((name) => name !== undefined)
      .join(',');
  }
}
