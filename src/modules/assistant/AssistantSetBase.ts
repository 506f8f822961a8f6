import { Account } from '@/cache/account/Account';
import type { AssistantData } from '@/cache/assistant/AssistantData';
import { EventCenter } from '@/cache/EventCenter';
import { UIView } from '@/core/common/UIView';
import { EventEnum } from '@/core/enum/EventEnum';
import { Label, ref } from '@/engine';

/** A panel in which the player tells the assistant how to do a chore. */
export abstract class AssistantSetBase extends UIView {
  private _name = ref(Label, 'panel/chore/lbName');

  /** Settings, which the panel changes directly; the server receives them on saving. */
  protected _data!: AssistantData;

  override init(data: AssistantData, name: string): void {
    this._data = data;
    this._name.text = name;
  }

  _onClickBtnSave(): void {
    this._store();
    this._send();
    // What is left of a chore may depend on how she is to do it.
    EventCenter.instance.emit(EventEnum.ASSISTANT_LOAD_LIMIT);
    this.disposeSelf();
  }

  _onClickBtnClose(): void {
    this.disposeSelf();
  }

  /** Writes what is chosen into the record. */
  protected abstract _store(): void;

  protected _send(): void {
    Account.get().role.assistant.saveSettingData();
  }
}
