/*
 * Sends one picture of silver from each village along a curve to the treasury, starting them one
 * after another, and removes each on arrival.
 */
import { VexaPath } from '@/config/VexaPath';
import { pop } from '@/core/common/pop';
import { REWARD_GOODS_TYPE } from '@/core/enum/TypeEnum';
import { ease, instantiate, type Node, Picture, tween } from '@/engine';
import { inLand, TREASURY, VILLAGES } from './places';

/**
 * In seconds. With five villages the last one starts after 0.24 and lands after 0.84.
 */
const FLIGHT = 0.6;
const STEP = 0.06;
const SIZE = 36;

/** Silver flies from every village to the treasury. */
export function bringSilver(land: Node): void {
  const end = inLand(TREASURY);
  for (const [index, village] of VILLAGES.entries()) {
    const start = inLand(village);
    const silver = instantiate(
      <node size={[SIZE, SIZE]} x={start.x} y={start.y} opacity={0}>
        <Picture
          sizing="custom"
          path={`${VexaPath.IMAGES_UI}common/icon/res_${REWARD_GOODS_TYPE.COIN}`}
        />
      </node>,
    );
    land.addChild(silver);
    // Serves as both control points, which bends the path above the higher end.
    const top = { x: (start.x + end.x) / 2, y: Math.max(start.y, end.y) + 80 };
    tween(silver)
      .delay(index * STEP)
      .to(0, { opacity: 255 })
      .bezier(FLIGHT, [top, top, end], ease.sineInOut)
      .call(() => {
        // The treasury reacts to the first arrival only.
        if (index === 0) {
          pop(land.find('treasury') ?? land, '');
        }
        silver.destroy();
      })
      .start();
  }
}
