import { AncientCity } from '@/cache/ancient_city/AncientCity';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';

/** Behind the last floor lies the final reward, and beside it sometimes a way deeper, which the player may pass by. */
export function openEnd(): void {
  const { ANCIENT_CITY_FINAL_REWARD, ANCIENT_CITY_SECRET_ROOM } = ViewModule;
  if (!UIManager.instance.getView(ANCIENT_CITY_FINAL_REWARD)) {
    const isDeeper = Boolean(AncientCity.instance.secretRoom?.exists);
    UIManager.instance.open(isDeeper ? ANCIENT_CITY_SECRET_ROOM : ANCIENT_CITY_FINAL_REWARD);
  }
}
