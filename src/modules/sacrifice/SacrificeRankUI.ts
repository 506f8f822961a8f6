import { UIView } from '@/core/common/UIView';
import { EventEnum } from '@/core/enum/EventEnum';
import { ref, type Toggle } from '@/engine';
import { SacrificeRankNationPanel } from './SacrificeRankNationPanel';
import { SacrificeRankSelfPanel } from './SacrificeRankSelfPanel';

/** Rankings of the nations and of their donors. */
export class SacrificeRankUI extends UIView {
  private _nationPanel = ref(SacrificeRankNationPanel, 'panel/nationPanel');
  private _selfPanel = ref(SacrificeRankSelfPanel, 'panel/SacrificeRankSelfPanel');

  override onLoad(): void {
    super.onLoad();
    this._selfPanel.node.active = false;
    this.on(EventEnum.SACRIFICE_COUNTRY_UPDATE, this._refresh);
  }

  /** Opens a tab, whose node name is its number. */
  onTab({ node }: Toggle): void {
    const isNation = node.name === 'btn_0';
    this._nationPanel.node.active = isNation;
    this._selfPanel.node.active = !isNation;
    this._refresh();
  }

  onClose(): void {
    this.disposeSelf();
  }

  /** Loads the donors of the period that is chosen on the page of the nations. */
  private _refresh(): void {
    if (this._selfPanel.node.active) {
      this._selfPanel.show(this._nationPanel.getCurIdxData());
    } else {
      this._nationPanel.loadData();
    }
  }
}
