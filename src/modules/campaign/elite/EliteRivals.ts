/*
 * Reads the map of an elite chapter and shows its enemies in order: the last one as the leader
 * with a large figure and a name board, those before him as captains. Ids without an object on the
 * map are dropped before the places are given out.
 */
import { UIItem } from '@/core/common/UIItem';
import { Label, Node, ref, Sprite } from '@/engine';
import type { InstanceMap, MapObjectRow } from '@/static_data/InstanceMap';
import { picturePath } from '@/static_data/picturePath';
import { StaticData } from '@/static_data/StaticData';
import { showAsyncImage } from '@/utils/asyncPictures';
import { FieldGeneral } from '../prefight/FieldGeneral';
import { NameBoard } from '../prefight/NameBoard';

/** Enemies of an elite chapter in their order. */
export class EliteRivals extends UIItem {
  private _captains = ref(Node, 'captains');
  private _leader = ref(FieldGeneral, 'leader');
  private _leaderName = ref(NameBoard, 'leader_name');

  private _id = 0;

  async show(id: number): Promise<void> {
    if (id === this._id) {
      return;
    }
    this._id = id;
    const { mapCfg } = StaticData.instance;
    const map = await StaticData.instance.readInstanceMap(`elite/${mapCfg.getEliteMapName(id)}`);
    // Reading takes time. If show(3) is followed by show(4), the map of 3 may arrive late and must
    // not replace the enemies of 4; a destroyed view must not be filled either.
    if (map && this.isValid && id === this._id) {
      this._fill(inOrder(map));
    }
  }

  private _fill(rivals: MapObjectRow[]): void {
    // pop takes the leader out of the list: of four enemies the fourth leads, and three remain as
    // captains.
    const leader = rivals.pop();
    for (const [index, node] of this._captains.children.entries()) {
      const captain = rivals[index];
      // Places without a captain are switched off, which also clears those left from a chapter
      // with more of them.
      node.active = captain !== undefined;
      const face = node.find('pin/face/icon')?.getComponent(Sprite);
      const name = node.find('name')?.getComponent(Label);
      if (captain && face && name) {
        showAsyncImage(face, headOf(captain));
        name.text = captain.name;
      }
    }
    if (leader) {
      // The leader's figure is asked for without the file ending, so "a.png" becomes "a".
      this._leader.show(headOf(leader).replace(/\.\w+$/, ''));
      this._leaderName.show(leader.name);
    }
  }
}

const headOf = ({ GeneralIcon, headIcon }: MapObjectRow): string =>
  picturePath(GeneralIcon ?? headIcon);

function inOrder(map: InstanceMap): MapObjectRow[] {
  map.sortMapObject();
  const ids = map.getSortAryByIndex(map.getNpcCounts(true));
  return ids.map((id) => map.getObjectById(id)).filter((npc) => npc !== null);
}
