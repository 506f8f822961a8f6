/*
 * Shows one level zone of the sign-up: its herald, its lowest level, the number of players, and a
 * speech bubble in the zone where the player belongs. init stores the zone before anything else,
 * because isOwn compares against it and decides the marker, the tint and the bubble. Afterwards
 * the owner calls refresh with new counts and speak when the sign-up state changes.
 */
import { Competition } from '@/cache/competition/Competition';
import { countTo } from '@/core/common/countTo';
import { UIItem } from '@/core/common/UIItem';
import { CommonConfig } from '@/core/config/CommonConfig';
import { Label, Node, ref } from '@/engine';
import { CompetitionZone } from '@/network/protocol/ProtocolCompetition';
import { getText } from '@/utils/getText';
import { FighterFigure } from './FighterFigure';

const { LOW, MIDDLE, HIGH } = CompetitionZone;
const { COMPETITION_LOW_LEVEL, COMPETITION_MID_LEVEL, COMPETITION_HIGH_LEVEL } = CommonConfig;

/** Herald of each zone, and the level above which it begins. */
const ZONES: Partial<Record<CompetitionZone, readonly [herald: string, level: number]>> = {
  [LOW]: ['guanping', COMPETITION_LOW_LEVEL],
  [MIDDLE]: ['zhaoyun', COMPETITION_MID_LEVEL],
  [HIGH]: ['lvbu', COMPETITION_HIGH_LEVEL],
};
/**
 * Tint of the herald in the zones where the player does not fight.
 */
const ASIDE = 0x8c8894;

/** A level zone during the sign-up. */
export class SignUpItem extends UIItem {
  private _figure = ref(FighterFigure, 'herald');
  private _name = ref(Label, 'board/name');
  private _levels = ref(Label, 'board/levels');
  private _num = ref(Label, 'board/num');
  private _own = ref(Node, 'own');
  private _speech = ref(Label, 'speech/label');

  private _zone = CompetitionZone.NONE;

  override init(zone: CompetitionZone): void {
    this._zone = zone;
    // A zone without an entry in ZONES gets no herald and level 0, so its label starts at level 1.
    const [herald = '', level = 0] = ZONES[zone] ?? [];
    this._name.text = getText(`competition.zone.${zone}`);
    // The constant is the last level below the zone: with 99 the label starts at 100.
    this._levels.text = getText('competition.zone.levels', level + 1);
    this._own.active = this.isOwn;
    this._figure.colour = this.isOwn ? 0xffffff : ASIDE;
    this._figure.show(herald);
    this.speak();
  }

  /** Whether the player fights here. */
  get isOwn(): boolean {
    return Competition.instance.getPlayerZone() === this._zone;
  }

  refresh(count: number): void {
    countTo(this._num, count);
  }

  /** The herald of the player's own zone calls him. */
  speak(): void {
    // The label's parent is the bubble, so switching it off hides the text along with it.
    const bubble = this._speech.node.parent;
    if (bubble) {
      bubble.active = this.isOwn;
    }
    const isIn = Competition.instance.hasSignedup;
    this._speech.text = getText(`competition.signup.${isIn ? 'in' : 'call'}`);
  }
}
