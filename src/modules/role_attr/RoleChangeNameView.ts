import { UIView } from '@/core/common/UIView';
import { ref } from '@/engine';
import { ChangeName } from './ChangeName';

/** The window round the panel with which the player changes his name. */
export class RoleChangeNameView extends UIView {
  private _changeName = ref(ChangeName);

  override start(): void {
    super.start();
    this._changeName.onRenamed = () => this.disposeSelf();
  }
}
