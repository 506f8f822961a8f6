/*
 * Shows the weapon of a child in section FOURTEEN and counts down until it can be changed. The
 * time left is worked out anew from weaponCd and the server's clock at each use. While some is
 * left, a repeated tick rewrites the label; when it runs out, the tick asks the server for the
 * state, and the timer ends once an update finds no time left. A click on the icon then asks for
 * the skills, or only warns during the wait.
 */
import { Account } from '@/cache/account/Account';
import type { ChildData } from '@/cache/child/ChildData';
import { KeepAlive } from '@/cache/connection/KeepAlive';
import { ask } from '@/core/common/ask';
import { UIItem } from '@/core/common/UIItem';
import { CHILD_SECTION as Section } from '@/core/enum/ChildEnum';
import { EventEnum } from '@/core/enum/EventEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { Label, Node, ref, Sprite } from '@/engine';
import { Connection } from '@/network/Connection';
import { Protocol } from '@/network/protocol/Protocol';
import { priceOfRest } from '@/rules/purpleChild';
import type { ExclusiveWeaponData } from '@/static_data/ExclusiveWeaponData';
import { picturePath } from '@/static_data/picturePath';
import { StaticData } from '@/static_data/StaticData';
import { showAsyncImage } from '@/utils/asyncPictures';
import { DateTimeUtil } from '@/utils/DateTimeUtil';
import { getText } from '@/utils/getText';
import { MessageBox } from '@/utils/MessageBox';
import { warn } from '@/utils/warn';
import { purpleRefusal } from '../refusals';
import { askForSkills } from './leaving';

const SECOND = 1;

/** Weapon of a child after the purple line, with the time until it can be changed. */
export class PurpleWeapon extends UIItem {
  private _icon = ref(Sprite, 'icon');
  private _name = ref(Label, 'name');
  private _timeBar = ref(Node, 'timeBar');
  private _time = ref(Label, 'timeBar/lb1');
  private _reduceCdBtn = ref(Node, 'timeBar/reduceCdBtn');

  private _child: ChildData | null = null;

  override onLoad(): void {
    super.onLoad();
    this.on(EventEnum.CHILD_PURPLE_WEAPON_CD, this._updateWeaponCd);
    this._icon.node.on('click', this._onChangeWeaponEvent, this);
  }

  private get _weapon(): ExclusiveWeaponData | undefined {
    return StaticData.instance.exclusiveWeapon.getWeaponById(this._child?.weaponId ?? 0);
  }

  private get _left(): number {
    // The stored value is a moment, not a duration: an end at 1000 with the clock at 940 leaves
    // 60. Afterwards the result is negative, and so it is without purple data.
    return (this._child?.purpleData?.weaponCd ?? 0) - KeepAlive.instance.serverUTCTime;
  }

  show(child: ChildData): void {
    this._child = child;
    const weapon = child.section === Section.FOURTEEN ? this._weapon : undefined;
    this.node.active = weapon !== undefined;
    if (weapon) {
      this._name.text = weapon.name;
      showAsyncImage(this._icon, picturePath(weapon.icon));
    }
    this._updateWeaponCd();
  }

  private _updateWeaponCd(): void {
    // Updates can arrive while the countdown runs, so the old timer is removed first and at most
    // one is active.
    this.unschedule(this._tick);
    const isResting = this._child?.section === Section.FOURTEEN && this._left > 0;
    this._timeBar.active = isResting;
    this._reduceCdBtn.active = isResting;
    if (isResting) {
      // Fills the label at once, since the timer's first call comes only after a full interval.
      this._tick();
      this.schedule(this._tick, SECOND);
    }
  }

  /** Requests the state after the waiting time, until the server confirms its end. */
  private readonly _tick = (): void => {
    const { _left: left, _child: child } = this;
    this._time.text = DateTimeUtil.downTime(left);
    // Shortening makes no sense any more, so its button goes. The request is repeated at every
    // tick until an update removes the timer.
    if (left <= 0 && child) {
      this._reduceCdBtn.active = false;
      Connection.get().send(Protocol.C_2_S_PURPLE_CHILD_POLITICS_INFO, { pos: child.pos });
    }
  };

  _onChangeWeaponEvent(): void {
    const child = this._child;
    if (child?.section !== Section.FOURTEEN) {
      return;
    }
    if (this._left > 0) {
      warn('purple.child.tip.8');
    } else {
      askForSkills(child);
    }
  }

  onShow(): void {
    if (this._weapon) {
      UIManager.instance.open(ViewModule.CHILD_PURPLE_WEAPON_INFO_VIEW, this._weapon);
    }
  }

  onReduceCd(): void {
    const child = this._child;
    if (child) {
      // The price is fixed at the click: the question shows it and the later check of the gold
      // uses it, even though the time runs on while the question is open.
      const price = priceOfRest(this._left);
      const question = getText('generalAppoint.cell.clearcd', price);
      MessageBox.Show(question, '', () => this._reduceCd(child, price));
    }
  }

  private _reduceCd({ pos }: ChildData, price: number): void {
    // Gold equal to the price is enough: 20 pays for a price of 20, while 19 only brings the
    // warning and no request.
    if (Account.get().role.gold < price) {
      warn('politics.notgoal');
      return;
    }
    ask(
      Protocol.C_2_S_PURPLE_CHILDREN_REDUCE_CD,
      { pos },
      Protocol.S_2_C_PURPLE_CHILDREN_REDUCE_CD,
      purpleRefusal(pos),
    );
  }
}
