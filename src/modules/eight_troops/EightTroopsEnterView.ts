import { UIView } from '@/core/common/UIView';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { ref } from '@/engine';
import { FieldGeneral } from '../campaign/prefight/FieldGeneral';

const MASTER = 'zhugeliang';

/** The entrance of the eight troops: their master, and the difficulties in which he lets the player try them. */
export class EightTroopsEnterView extends UIView {
  private _master = ref(FieldGeneral, 'master');

  override start(): void {
    super.start();
    this._master.show(MASTER);
  }

  onExplain(): void {
    UIManager.instance.open(ViewModule.EIGHTTROOPS_EXPLAIN_VIEW);
  }

  onRank(): void {
    UIManager.instance.open(ViewModule.EIGHTTROOPS_RANK_VIEW);
  }
}
