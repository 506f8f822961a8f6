import { Account } from '@/cache/account/Account';
import { UIItem } from '@/core/common/UIItem';
import { BattleSideEnum } from '@/core/enum/BattleEnum';
import { instantiate, type Point, prefabRef, screen } from '@/engine';
import { BattleSounds } from '@/modules/battle/BattleSounds';
import type {
  NationalWarBattlePlayerSimple,
  NationalWarCityBattleResult,
} from '@/network/protocol/ProtocolNewWorld';
import { MathUtil } from '@/utils/MathUtil';
import { CountryWarTroop } from './CountryWarTroop';
import { playOnce } from './playOnce';
import { LANES } from './siegePlaces';

const { LEFT, RIGHT } = BattleSideEnum;

/** Distance of each troop from the middle, and by how much it charges further or is thrown back. */
const APART = 96;
const CHARGE = 34;
const RECOIL = 30;
/** Height of the clash over the ground. */
const BREAST = 14;
/** Smallest distance of the clash from the left edge, and from the foot of the wall. */
const NEAREST = 400;
const FARTHEST = 230;
/** Distance from the wall at which troops shoot, by lane; the last lane ends before the buttons. */
const RANGE = [155, 155, 155, 155, 220];
/** Half the width of a troop that enters the window. */
const HALF = 120;

/** Lane before the wall of a city, with one fight or one attack on the wall at a time. */
export class CountryWarBattleTeam extends UIItem {
  _troopPrefab = prefabRef();
  /** Index of the lane, from the top. */
  index = 0;
  /** Whether the wall has no defenders; then the winner of a fight attacks it. */
  isOpen: () => boolean = () => false;
  /** Sounds shared by the whole field. */
  sounds = new BattleSounds();

  private _atk!: CountryWarTroop;
  private _def!: CountryWarTroop;
  private _fight: NationalWarCityBattleResult | null = null;
  /** Players in the lane, by name and server. */
  private _fighters: readonly NationalWarBattlePlayerSimple[] = [];

  override onLoad(): void {
    super.onLoad();
    this._atk = this._createTroop(LEFT);
    this._def = this._createTroop(RIGHT);
  }

  get isFree(): boolean {
    return this._fighters.length === 0;
  }

  get fighters(): readonly NationalWarBattlePlayerSimple[] {
    return this._fighters;
  }

  private _createTroop(side: BattleSideEnum): CountryWarTroop {
    const node = instantiate(this._troopPrefab);
    const troop = node.getComponent(CountryWarTroop)!;
    troop.side = side;
    troop.teamIndex = this.index;
    troop.startPos = this._placeAt(side === LEFT ? this._edge : LANES[this.index].foot);
    this.node.addChild(node);
    node.on('touch-end', this._watch, this);
    troop.reset();
    return troop;
  }

  // A fight

  /** Plays a fight: both troops march in and charge, and the loser is thrown back. */
  play(fight: NationalWarCityBattleResult): void {
    const [attacker] = fight.atk_player;
    const [defender] = fight.def_player;
    this._fight = fight;
    this._fighters = [attacker, defender];
    const isWon = fight.is_win > 0;
    const { foot } = LANES[this.index];
    const middle = MathUtil.randomRangeInt(NEAREST, Math.floor(foot - FARTHEST));
    this._enter(this._atk, attacker, isWon, middle, -1);
    this._enter(this._def, defender, !isWon, middle, 1);
    this._atk.walk(this._atk.endPos, () => this._charge(middle));
    this._def.walk(this._def.endPos, () => {});
  }

  private _enter(
    troop: CountryWarTroop,
    player: NationalWarBattlePlayerSimple,
    isWin: boolean,
    middle: number,
    way: -1 | 1,
  ): void {
    troop.reset();
    troop.endPos = this._placeAt(middle + way * APART);
    troop.atkPos = this._placeAt(middle + way * (APART - CHARGE));
    troop.hitPos = this._placeAt(middle + way * (APART + RECOIL));
    troop.setBattlePlayerSimple(player, isWin);
  }

  private _charge(middle: number): void {
    const [winner, loser] = this._atk.isWin ? [this._atk, this._def] : [this._def, this._atk];
    this._clash(middle);
    loser.attack(() => {});
    winner.attack(() => {
      this._clash(middle);
      loser.hit();
      winner.attack(() => this._end(winner, loser));
    });
  }

  /** Plays the clash at the end of a charge. */
  private _clash(middle: number): void {
    this.scheduleOnce(() => {
      const { x, y } = this._placeAt(middle);
      playOnce(this.node, 'battle/effect/CLASH', { x, y: y + BREAST }, { z: 1 });
      this.sounds.play('blow');
    }, 0.25);
  }

  private _end(winner: CountryWarTroop, loser: CountryWarTroop): void {
    loser.fail();
    if (winner === this._atk && this.isOpen()) {
      this._storm();
    } else {
      winner.success(() => this._clear());
    }
  }

  // The wall

  /** Plays an attack on the wall. */
  storm(attacker: NationalWarBattlePlayerSimple): void {
    this._fighters = [attacker];
    this._atk.reset();
    this._atk.setBattlePlayerSimple(attacker);
    // Random delay, since several attacks start at once.
    this.scheduleOnce(() => this._storm(), MathUtil.randomRangeInt(0, 5) / 10);
  }

  private _storm(): void {
    const place = this._placeAt(LANES[this.index].foot - RANGE[this.index]);
    this._atk.walk(place, () => {
      this.sounds.play('volley');
      this._atk.atkWall(() => this._clear());
    });
  }

  // Others

  private _clear(): void {
    this._atk.reset();
    this._def.reset();
    this._fight = null;
    this._fighters = [];
  }

  /** Opens the full report of a tapped fight. */
  private _watch(): void {
    if (this._fight) {
      const { report_id, add_ress } = this._fight;
      Account.get().role.battle.showBattle(report_id, add_ress);
    }
  }

  private _placeAt(x: number): Point {
    return { x: x - 640, y: 360 - LANES[this.index].y };
  }

  /** Position beyond the left edge of the window, which is wider on phones. */
  private get _edge(): number {
    return 640 - screen.visibleSize.width / 2 - HALF;
  }
}
