import { UIItem } from '@/core/common/UIItem';
import { Label, ref } from '@/engine';
import type { ProtocolCorpBattle } from '@/network/protocol/ProtocolWorld';
import { timeOf } from './timeOf';

interface Host {
  onTimeSelected(battle: ProtocolCorpBattle): void;
}

/** One of the times at which a place is fought for. */
export class CorpBattleTimeItem extends UIItem {
  private _label = ref(Label, 'label');

  private _battle: ProtocolCorpBattle | null = null;
  private _host: Host | null = null;

  override init(battle: ProtocolCorpBattle, host: Host): void {
    this._battle = battle;
    this._host = host;
    this._label.text = timeOf(battle);
  }

  onTap(): void {
    if (this._battle) {
      this._host?.onTimeSelected(this._battle);
    }
  }
}
