import { ArenaCountry } from '@/config/CountryConfig';
import { UIView } from '@/core/common/UIView';
import {
  Button,
  ease,
  Label,
  Node,
  type PointerInput,
  ref,
  Sprite,
  stopTweens,
  tween,
  withCommas,
} from '@/engine';
import { StandingGeneral } from '@/modules/general/insight/StandingGeneral';
import type { ProtocolAthleticsPlayerInfo } from '@/network/protocol/ProtocolAthletics';
import { showAsyncImage } from '@/utils/asyncPictures';
import { Formula } from '@/utils/Formula';
import { getText } from '@/utils/getText';
import { rankText } from '@/utils/rankText';
import type { ArenaStage } from './ArenaStage';
import { standingHead } from './standingHead';

/** The heights of the plinths from left to right: who ranks higher stands higher. */
const PLINTHS = [52, 74, 96] as const;
/** Places of the rivals on the stage, and the height of their feet on the plinth. */
const STAGE = { left: 436, width: 756, y: -152 } as const;
const SOLES = -4;
/** An enemy rises from so far below, each a little later than the one before him. */
const RISE = 70;
const RISE_TIME = 0.32;
const APART = 0.08;
/** Distance of a rival's step towards the player. */
const STEP = -24;
const STEP_TIME = 0.16;

/** A rival on his plinth: who he is, and the button that challenges him. */
export class ArenaEnemyView extends UIView {
  private _plinth = ref(Sprite, 'plinth');
  private _avatar = ref(StandingGeneral, 'avatar');
  private _plaque = ref(Node, 'plaque');
  private _rank = ref(Label, 'plaque/rank');
  private _country = ref(Label, 'plate/country/label');
  private _name = ref(Label, 'plate/name');
  private _power = ref(Label, 'plate/power');
  private _challenge = ref(Button, 'btnChallenge');

  private _parent: ArenaStage | null = null;
  private _rival: ProtocolAthleticsPlayerInfo | null = null;

  override onLoad(): void {
    super.onLoad();
    this._challenge.node.on('click', this._onChallenge, this);
    this._avatar.node.on('touch-end', this._onLook, this);
  }

  override init(parent: ArenaStage, rival: ProtocolAthleticsPlayerInfo): void {
    this._parent = parent;
    this._rival = rival;
    const { id, rank, country, level, power } = rival;
    this._rank.text = rankText(rank);
    this._country.text = getText(ArenaCountry.COUNTRY[country]?.lang ?? 'athletics.country.none');
    this._name.text = id.acc_name;
    const strength = withCommas(power);
    this._power.text = getText('athletics.rival.power', level, strength);
    this._avatar.show(standingHead(Formula.generalIcon(rival.img_type, rival.img_id)));
  }

  /** Sets the position of this opponent among all. */
  settle(index: number, count: number): void {
    const step = STAGE.width / count;
    this.node.setPosition(STAGE.left + step * (index + 0.5) - 640, STAGE.y);
    const height = PLINTHS[Math.min(index, PLINTHS.length - 1)];
    showAsyncImage(this._plinth, `ui/scenes/arena/plinth/${height}`);
    this._plinth.node.y = height - 60;
    this._plaque.y = height / 2 - 24;
    this._rise(height + SOLES, index * APART);
  }

  /** Whether the player can challenge anybody now. */
  set isOpen(isOpen: boolean) {
    this._challenge.interactable = isOpen;
  }

  private _rise(y: number, delay: number): void {
    const { node } = this._avatar;
    stopTweens(node);
    Object.assign(node, { x: 0, y: y - RISE, opacity: 0 });
    tween(node).delay(delay).to(RISE_TIME, { y, opacity: 255 }, ease.backOut).start();
  }

  private _onChallenge(): void {
    if (this._rival && this._parent?.challenge(this._rival)) {
      const { node } = this._avatar;
      tween(node).to(STEP_TIME, { x: STEP }, ease.sineOut).start();
    }
  }

  private _onLook(event: PointerInput): void {
    event.stopPropagation();
    if (this._rival) {
      this._parent?.onOpenArenaGeneralFormation(this._rival.id);
    }
  }
}
