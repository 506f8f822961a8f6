import { Account } from '@/cache/account/Account';
import type { AssistantData } from '@/cache/assistant/AssistantData';
import { UIView } from '@/core/common/UIView';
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
    Account.get().role.assistant.saveSettingData();
    this.disposeSelf();
  }

  _onClickBtnClose(): void {
    this.disposeSelf();
  }

  /** Writes what is chosen into the record. */
  protected abstract _store(): void;
}
