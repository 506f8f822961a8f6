/*
 * Draws one camp of a raid, with its name, its remaining attacks and a picture that tells whether
 * it has fallen. init stores the row, its index and the raid; updateData can then be called alone
 * whenever progress changes. It reads the state from CrossBattle and finally fits the plate to the
 * new texts.
 */
import { CrossBattle } from '@/cache/crossbattle/CrossBattle';
import { UIItem } from '@/core/common/UIItem';
import { Label, Node, Picture, ref } from '@/engine';
import { ATTACKS } from '@/rules/raid';
import type { RaidObjectRow } from '@/static_data/RaidMap';
import { INK } from '@/theme';

const CAMPS = 'ui/scenes/raid_hall/camp/';
/** Round the name and the number of attacks on their plate. */
const EDGE = 10;
const GAP = 6;

/** Camp of the enemy or of its conqueror, with the number of remaining attacks. */
export class RaidProItem extends UIItem {
  private _camp = ref(Picture, 'camp');
  private _plate = ref(Node, 'plate');
  private _raidName = ref(Label, 'raid_name');
  private _progress = ref(Label, 'progress');

  private _row: RaidObjectRow | null = null;
  private _index = 0;
  private _battleID = 0;

  override init(row: RaidObjectRow, index: number, battleID: number): void {
    this._row = row;
    this._index = index;
    this._battleID = battleID;
    this._raidName.text = row.name;
    this.updateData();
  }

  updateData(): void {
    if (!this._row) {
      return;
    }
    const { instance: raid } = CrossBattle;
    const left = raid.getNpcAttackNum(this._row.ident, this._battleID);
    this._progress.text = `${left}/${ATTACKS}`;
    // The progress is a set of bits, one for each camp. A progress of 5 is binary 101: the camps
    // with index 0 and 2 are beaten, the one with index 1 is not.
    const isBeaten = (raid.getProgress(this._battleID) & (1 << this._index)) !== 0;
    this._camp.path = CAMPS + this._kindOf(isBeaten);
    this._raidName.node.color = isBeaten ? INK.gain : left > 0 ? INK.cream : INK.dim;
    this._progress.node.color = left > 0 ? INK.gold : INK.dim;
    // Must come after the texts are set, because the plate's width is taken from them.
    this._fitPlate();
  }
  /** The last one is the king's. */
  private _kindOf(isBeaten: boolean): string {
    const last = CrossBattle.instance.getRaidObjects(this._battleID).length - 1;
    // Being beaten is checked first, so the king's camp changes hands like the others.
    return isBeaten ? 'ours' : this._index === last ? 'king' : 'enemy';
  }

  private _fitPlate(): void {
    const [name, number] = [this._raidName.node, this._progress.node];
    // A name of 60 and a number of 40 give 60 + 40 + 6 + 20 = 126. The name then lies at -53 and
    // the number at 53, which suits a name anchored at its left end and a number at its right.
    const width = name.width + number.width + GAP + 2 * EDGE;
    this._plate.width = width;
    name.x = EDGE - width / 2;
    number.x = width / 2 - EDGE;
  }
}
