import { CrossBattle } from '@/cache/crossbattle/CrossBattle';
import { UIItem } from '@/core/common/UIItem';
import { Label, Node, ref, refs, Sprite, stopTweens, tween } from '@/engine';
import { ATTACKS } from '@/rules/raid';
import { picturePath } from '@/static_data/picturePath';
import type { RaidObjectRow } from '@/static_data/RaidMap';
import { showAsyncImage } from '@/utils/asyncPictures';
import type { ArmyItem } from './ArmyItem';
import { SiegeParty } from './SiegeParty';
import { TipBubble } from './TipBubble';

const APPEAR = 0.3;
/** Room for words at the right of the face, and how far they stand from it on either side. */
const [SPEECH_ROOM, ASIDE] = [400, 208];

/** The stronghold that the leader has marked for all, who holds it, and the members' men before it. */
export class Siege extends UIItem {
  _parties = refs(SiegeParty);

  private _fort = ref(Sprite, 'fort');
  private _pin = ref(Node, 'pin');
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
    this._placeSpeech();
    this._speech.show(object.Talk[0]?.content ?? '');
  }

  /** At the right edge of the map the words stand at the left of the face. */
  private _placeSpeech(): void {
    const { _speech: speech, node } = this;
    const edge = (node.parent?.width ?? 0) / 2;
    const side = node.x + SPEECH_ROOM > edge ? -1 : 1;
    speech.node.x = this._pin.x + side * ASIDE;
    speech.node.scaleX = side;
    speech.label.node.scaleX = side;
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
