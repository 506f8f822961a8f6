import { CrossBattle } from '@/cache/crossbattle/CrossBattle';
import { UIItem } from '@/core/common/UIItem';
import { Label, ref, refs, Sprite, stopTweens, tween } from '@/engine';
import { ATTACKS } from '@/rules/raid';
import { picturePath } from '@/static_data/picturePath';
import type { RaidObjectRow } from '@/static_data/RaidMap';
import { showAsyncImage } from '@/utils/asyncPictures';
import type { ArmyItem } from './ArmyItem';
import { SiegeParty } from './SiegeParty';
import { TipBubble } from './TipBubble';

const APPEAR = 0.3;

/** The stronghold that the leader has marked for all, who holds it, and the members' men before it. */
export class Siege extends UIItem {
  _parties = refs(SiegeParty);

  private _fort = ref(Sprite, 'fort');
  private _face = ref(Sprite, 'pin/face/icon');
  private _name = ref(Label, 'plaque/name');
  private _attacks = ref(Label, 'plaque/attacks');
  private _speech = ref(TipBubble, 'speech');

  private _object: RaidObjectRow | null = null;

  /** The team turns to another one, or to none. */
  turnTo(camp: ArmyItem | null): void {
    const object = camp?.object ?? null;
    this._object = object;
    this.node.active = object !== null;
    for (const party of this._parties) {
      party.show(undefined);
    }
    if (!camp || !object) {
      return;
    }
    const { battleID } = CrossBattle.instance;
    this.node.position = camp.node.position;
    this._name.text = object.name;
    showAsyncImage(this._fort, `ui/scenes/raid_fight/fort/${battleID}`);
    showAsyncImage(this._face, picturePath(object.headIcon));
    stopTweens(this.node);
    this.node.opacity = 0;
    tween(this.node).to(APPEAR, { opacity: 255 }).start();
    this._speech.show(object.Talk[0]?.content ?? '');
  }

  /** Shows who takes part, as it is now. */
  refresh(): void {
    if (!this._object) {
      return;
    }
    const { battleID, members } = CrossBattle.instance;
    const left = CrossBattle.instance.getNpcAttackNum(this._object.ident, battleID);
    this._attacks.text = `${left}/${ATTACKS}`;
    for (const [seat, party] of this._parties.entries()) {
      const member = members.find(({ index }) => index % this._parties.length === seat);
      party.show(member);
    }
  }
}
