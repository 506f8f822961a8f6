import { AudioMgr } from '@/core/manager/AudioMgr';
import { ease, instantiate, type Node, type Point, tween } from '@/engine';
import { Pic } from '@/theme/Pic';

/** Drawing order above everything else on the field. */
const TOP = 4000;

/** A medal rises from a killed animal. What it is worth, the server says after the hunt. */
export function raiseMedal(field: Node, { x, y }: Point): void {
  const gain = instantiate(
    <Pic name="gain" path="images/common/icon/res_3" size={[52, 52]} x={x} y={y + 90} />,
  );
  field.addChild(gain, TOP);
  tween(gain)
    .by(0.7, { y: 70 }, ease.sineOut)
    .to(0.25, { opacity: 0 })
    .call(() => gain.destroy())
    .start();
}

/** Shows the claw marks of an animal that has reached the hunter. */
export function clawSight(field: Node): void {
  const claws = instantiate(
    <Pic name="claws" path="ui/scenes/hunting/claws" size={[930, 690]} scale={0.7} />,
  );
  field.addChild(claws, TOP);
  void AudioMgr.instance.playSfx('41-Bomb');
  tween(claws)
    .to(0.08, { scale: 1 })
    .delay(0.45)
    .to(0.3, { opacity: 0 })
    .call(() => claws.destroy())
    .start();
  tween(field).by(0.04, { x: 14 }).by(0.08, { x: -28 }).by(0.04, { x: 14 }).repeat(2).start();
}
