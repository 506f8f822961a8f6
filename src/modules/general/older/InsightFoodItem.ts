import { UIItem } from '@/core/common/UIItem';
import type { Answers } from '@/network/protocol/Protocol';
import type { InsightFood } from '@/static_data/InsightConfig';

/** The panel that knows what the general has eaten. */
export interface InsightPanel {
  readonly insightInfo: Answers['S_2_C_GENERAL_EPIPHANY_INFO'] | null;
}

/** Shows something of a food that a step of insight takes. */
export abstract class InsightFoodItem extends UIItem {
  private _resource: InsightFood | null = null;
  protected _panel: InsightPanel | null = null;

  get resource(): InsightFood | null {
    return this._resource;
  }

  override init(resource: InsightFood, panel: InsightPanel): void {
    this._resource = resource;
    this._panel = panel;
    this.show(resource);
  }

  protected abstract show(food: InsightFood): void;

  /** Amount that the general has eaten. */
  protected get fed(): number {
    return (this._resource && this._panel?.insightInfo?.[`${this._resource.name}_exp`]) ?? 0;
  }

  /** Amount that the player has. */
  protected get stock(): number {
    return (this._resource && this._panel?.insightInfo?.[`${this._resource.name}_num`]) ?? 0;
  }
}
