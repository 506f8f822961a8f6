import { Account } from '@/cache/account/Account';
import { KeepAlive } from '@/cache/connection/KeepAlive';
import { CountDown } from '@/core/common/CountDown';
import { UIItem } from '@/core/common/UIItem';
import { CommonConfig } from '@/core/config/CommonConfig';
import { EventEnum } from '@/core/enum/EventEnum';
import { Node, ref, stopTweens, tween } from '@/engine';
import { NEW_WORLD_LEVEL } from '@/rules/newWorld';

/** Start and end of the moving text from the middle, and its seconds. */
const WAY = 775;
const SECONDS = 20;

/** Calls the lords of the new world to arms, once before each war. */
export class CountryWarTips extends UIItem {
  private _band = ref(Node, 'country_war_bg');
  private _text = ref(Node, 'country_war_bg/lb_country_war_tips');
  private readonly _countDownTime = new CountDown(
    this,
    () => undefined,
    () => this._showCountryWarTips(),
  );
  /** The start of the war that has been announced. */
  private _announced = 0;

  override start(): void {
    this._wait();
    this.on(EventEnum.NEW_WORLD_COUNTRY_WAR_TIME, this._wait);
  }

  /** Ends the text, since later news may differ. */
  override onDisable(): void {
    this._end();
  }

  private get _warStart(): number {
    return Account.get().role.newWorld.battleRealStartTime();
  }

  private _wait(): void {
    if (this._warStart !== this._announced) {
      this._countDownTime.run(this._warStart - CommonConfig.MAIN_CITY_WAR_TIPS);
    }
  }

  /** On a device that has slept the war may have begun meanwhile. */
  private _showCountryWarTips(): void {
    this._announced = this._warStart;
    const isAhead = this._warStart > KeepAlive.instance.serverUTCTime;
    if (!isAhead || Account.get().role.level < NEW_WORLD_LEVEL) {
      return;
    }
    this._band.active = true;
    this._text.x = WAY;
    tween(this._text)
      .to(SECONDS, { x: -WAY })
      .call(() => this._end())
      .start();
  }

  private _end(): void {
    stopTweens(this._text);
    this._band.active = false;
  }
}
