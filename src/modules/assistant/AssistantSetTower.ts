/*
 * Offers three ways for the tower in a drop-down. init restores the way from the settings, the
 * callback keeps a new choice in _position, and _store writes it on saving.
 */
import { ASSISTANT_CHOOSE_STATE } from '@/core/enum/TypeEnum';
import { ref } from '@/engine';
import { getText } from '@/utils/getText';
import { AssistantListBtn } from './AssistantListBtn';
import { AssistantListData } from './AssistantListData';
import { AssistantSetBase } from './AssistantSetBase';

const WAYS = [0, 1, 2];

/** Setting for the floors of the trials tower. */
export class AssistantSetTower extends AssistantSetBase {
  private _list = ref(AssistantListBtn, 'panel/nodeType/listBtn');

  private _position = 0;

  override init(...[data, name]: Parameters<AssistantSetBase['init']>): void {
    super.init(data, name);
    // The comparison is strict: only the numbers 0, 1 and 2 are accepted, and undefined becomes
    // STATE_0.
    const known = WAYS.find((way) => way === data.s0);
    this._position = known ?? ASSISTANT_CHOOSE_STATE.STATE_0;
    data.s0 = this._position;
    // Each way equals its position, so the chosen index can be stored directly. Text keys count
    // from 1: way 0 reads hint1.
    const entries = WAYS.map(
      (way) => new AssistantListData(getText(`assistant.tower.hint${way + 1}`), way),
    );
    this._list.initData(entries[this._position], entries, (index) => {
      this._position = index;
      return true;
    });
  }

  protected override _store(): void {
    this._data.s0 = this._position;
  }
}
