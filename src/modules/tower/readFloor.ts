import { StaticData } from '@/static_data/StaticData';
import type { TowerFloor } from '@/static_data/TowerFloor';

/** Fetches the file of a floor; without one there is an error. */
export function readFloor(
  floor: number,
  onRead: (error: Error | null, file: TowerFloor | null) => void,
): void {
  StaticData.instance.loadFile(`tower/lv_${floor}`, (error, asset) => {
    onRead(error, (asset?.json as TowerFloor | undefined) ?? null);
  });
}
