import { Account } from '@/cache/account/Account';
import { UIItem } from '@/core/common/UIItem';
import { EventEnum } from '@/core/enum/EventEnum';
import { Label, Node, ref, Toggle } from '@/engine';
import type { SupremacyTaskRow } from '@/static_data/SupremacyJson';
import { getText } from '@/utils/getText';
import { leftTime } from './leftTime';

/** A stage in the list of all stages. */
export class SupremacyStageItem extends UIItem {
  private _name = ref(Label, 'name');
  private _time = ref(Label, 'time');
  private _number = ref(Label, 'number');
  private _redPoint = ref(Node, 'red_point');
  private _toggle = ref(Toggle, '');

  private _stage = 0;

  override init({ ident, name }: SupremacyTaskRow): void {
    this._stage = ident;
    this._name.text = name;
    this._number.text = getText('supremacy.state.number', ident);
    this._showTime();
    this._showRedPoint();
  }

  override onLoad(): void {
    super.onLoad();
    this.on(EventEnum.SUPREMACY_ON_TAKE_REWAD, this._showRedPoint);
  }

  override start(): void {
    this.schedule(() => this._showTime(), 1);
  }

  get stage(): number {
    return this._stage;
  }

  get hasReward(): boolean {
    return Account.get().role.supremacy.hasReward(this._stage);
  }

  choose(): void {
    this._toggle.isChecked = true;
  }

  private _showTime(): void {
    this._time.text = leftTime(this._stage);
  }

  private _showRedPoint(): void {
    this._redPoint.active = this.hasReward;
  }
}
