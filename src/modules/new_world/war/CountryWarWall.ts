/*
 * Shows the defence of one city as text and as a bar, and plays the effects of blows against its
 * wall. The setter of the city id, start and the refresh event all end in _showDefence, which
 * redraws from the city's record in the account. A wall hit carries a lane index that selects one
 * of the positions read from the scene on load.
 */
import { Account } from '@/cache/account/Account';
import { UIItem } from '@/core/common/UIItem';
import { EventEnum } from '@/core/enum/EventEnum';
import { Label, Node, type Point, ref, tween } from '@/engine';
import { outOf } from '@/utils/outOf';
import { playOnce } from './playOnce';

const LANES = [0, 1, 2, 3, 4];
/** Seconds for which the bar flashes after a hit. */
const FLASH = 0.08;

/** Wall of a city in the war, with its strength and the place of hits. */
export class CountryWarWall extends UIItem {
  private _hp = ref(Label, 'hp');
  private _hpBg = ref(Node, 'hp_bg');
  private _flash = ref(Node, 'flash');

  private _cityId = 0;
  private _isStart = false;
  private _hitPosAry: readonly Point[] = [];
  /** Width of the full bar. */
  private _hpWidth = 0;

  override onLoad(): void {
    super.onLoad();
    this._hpWidth = this._hpBg.width;
    this._hitPosAry = LANES.map((lane) => this.node.find(`hit_pos_${lane}`)!.position);
  }

  override start(): void {
    this._isStart = true;
    this._showDefence();
    this.on(EventEnum.NEW_WORLD_CITY_DEFEND_REFRESH, this._showDefence);
    this.on(EventEnum.NEW_WORLD_WALL_HIT, ({ team_index }) => this._onHit(team_index));
  }

  set cityId(cityId: number) {
    this._cityId = cityId;
    this._showDefence();
  }

  private _showDefence(): void {
    const city = Account.get().role.newWorld.getCityInfo(this._cityId);
    // The id may be set before start; nothing is drawn then, and start draws the stored city
    // later.
    if (this._isStart && city) {
      const { curDefend, maxDefend } = city;
      this._hp.text = outOf(curDefend, maxDefend);
      const share = maxDefend > 0 ? curDefend / maxDefend : 0;
      // The width is always taken from the full width measured on load, so repeated updates do not
      // add up: 30 of 120 gives a quarter of it. The share is kept within 0 and 1, and a maximum
      // of 0 gives an empty bar.
      this._hpBg.width = this._hpWidth * Math.max(0, Math.min(1, share));
    }
  }

  private _onHit(lane: number): void {
    const place = this._hitPosAry[lane];
    if (!place) {
      return;
    }
    const strike = () => playOnce(this.node, 'new_world/wall_hit', place);
    playOnce(this.node, 'new_world/wall_fly', place, { loaded: strike });
    this._flash.active = true;
    tween(this._flash)
      .delay(FLASH)
      .call(() => {
        this._flash.active = false;
      })
      .start();
  }
}
