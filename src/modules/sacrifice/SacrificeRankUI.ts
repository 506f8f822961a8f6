import { UIView } from '@/core/common/UIView';
import { EventEnum } from '@/core/enum/EventEnum';
import { ref, type Toggle } from '@/engine';
import { SacrificeRankNationPanel } from './SacrificeRankNationPanel';
import { SacrificeRankSelfPanel } from './SacrificeRankSelfPanel';

/** How the nations outdo each other, and who gives most for his own. */
export class SacrificeRankUI extends UIView {
  private _nationPanel = ref(SacrificeRankNationPanel, 'panel/nationPanel');
  private _selfPanel = ref(SacrificeRankSelfPanel, 'panel/SacrificeRankSelfPanel');

  override onLoad(): void {
    super.onLoad();
    this._selfPanel.node.active = false;
    this.on(EventEnum.SACRIFICE_COUNTRY_UPDATE, this._refresh);
  }

  /** The tabs are named by their numbers. */
  onTab({ node }: Toggle): void {
    const isNation = node.name === 'btn_0';
    this._nationPanel.node.active = isNation;
    this._selfPanel.node.active = !isNation;
    this._refresh();
  }

  onClose(): void {
    this.disposeSelf();
  }

  /** The donors are those of the period that the page of the nations shows. */
  private _refresh(): void {
    if (this._selfPanel.node.active) {
      this._selfPanel.show(this._nationPanel.getCurIdxData());
    } else {
      this._nationPanel.loadData();
    }
  }
}
