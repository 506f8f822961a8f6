/*
 * Shows one row for each name handed to init and fills it as the server answers. onLoad writes the
 * names and hides the rows without one, start asks about each lord in a request of his own, and
 * _onVassal puts an answer into the row of the lord it names. Since answers are matched by name,
 * they may come in any order.
 */
import { View } from '@/core/common/View';
import { writeText } from '@/core/common/writeText';
import { Node, ref, refs, Sprite } from '@/engine';
import { Connection } from '@/network/Connection';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import { StaticData } from '@/static_data/StaticData';
import { showAsyncImage } from '@/utils/asyncPictures';
import { Formula } from '@/utils/Formula';
import { levelText } from '@/utils/levelText';

/** The lords whom the player has conquered: how strong they are, and where they live. */
export class VassalsView extends View {
  _rows = refs(Node);

  private _nobody = ref(Node, 'frame/nobody');

  private _names: readonly string[] = [];

  override init(names: readonly string[]): void {
    this._names = names;
  }

  override onLoad(): void {
    super.onLoad();
    this.hear(Protocol.S_2_C_FOLLOWER_INFO, this._onVassal);
    // Asking again is harmless to the rows: their order follows _names, so a later answer
    // overwrites the same labels.
    this.onStale(this._ask);
    this._nobody.active = this._names.length === 0;
    this._rows.forEach((row, index) => {
      const name = this._names[index];
      row.active = name !== undefined;
      if (name) {
        writeText(row, 'name', name);
      }
    });
  }

  override start(): void {
    this._ask();
  }

  private _ask(): void {
    for (const player_name of this._names) {
      Connection.get().send(Protocol.C_2_S_FOLLOWER_INFO, { player_name });
    }
  }

  private _onVassal(vassal: Answers['S_2_C_FOLLOWER_INFO']): void {
    // A name that is not in the list gives index -1, hence no row, and the answer is dropped
    // below.
    const row = this._rows[this._names.indexOf(vassal.player_name)];
    const head = row?.find('head/icon')?.getComponent(Sprite);
    if (!row || !head) {
      return;
    }
    writeText(row, 'level', levelText(vassal.lvl));
    writeText(row, 'area', StaticData.instance.worldMap.getWorldName(vassal.world_area_id));
    const portrait = Formula.generalIcon(vassal.img_type, vassal.img_id);
    if (portrait) {
      showAsyncImage(head, portrait);
    }
  }
}
