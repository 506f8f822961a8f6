import { AncientCity } from '@/cache/ancient_city/AncientCity';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';

/** Opens the final reward, or first the secret room if there is one. */
export function openEnd(): void {
  const { ANCIENT_CITY_FINAL_REWARD, ANCIENT_CITY_SECRET_ROOM } = ViewModule;
  if (!UIManager.instance.getView(ANCIENT_CITY_FINAL_REWARD)) {
    const isDeeper = Boolean(AncientCity.instance.secretRoom?.exists);
    UIManager.instance.open(isDeeper ? ANCIENT_CITY_SECRET_ROOM : ANCIENT_CITY_FINAL_REWARD);
  }
}
