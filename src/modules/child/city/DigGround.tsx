/*
 * Builds the node tree that `DigSite` drives. That component finds its parts by path, such as
 * `digger/spade` or `dog/ingot`, so names and nesting here must match its refs. Each dig activates
 * the `animation` node and plays `QT198`, which runs `throwEarth` over the clods.
 */
import reward from '@assets/prefabs/modules/child/city/ChildCityDigRewardItem';
import { onScreen } from '@/core/common/onScreen';
import { Animator, type Motion, Sprite, tween } from '@/engine';
import { LowerEdge } from '@/theme';
import { Pic } from '@/theme/Pic';
import { Kid } from '../Kid';
import { Puppy } from '../Puppy';
import { Spoken } from '../Spoken';
import { DigSite, FIST } from './DigSite';

const SCENE = 'ui/scenes/child_dig/';
const CLODS = [0, 1, 2, 3, 4, 5];

/** Movement of the earth that each stroke throws onto the heap. */
const throwEarth: Motion = (node) =>
  tween(node)
    .call(() => {
      node.children.forEach((clod, index) => {
        // Landing places repeat every three clods: -70, -88, -106.
        const x = -70 - (index % 3) * 18;
        // Every dig reuses the same clods, so each must return to the start and lose the fade of
        // the last throw.
        clod.setPosition(0, 0);
        clod.opacity = 255;
        // Two clods fly per stroke, at 0.18, 0.54 and 0.9 s, matching the spade's 0.36 s cycle in
        // `DigSite`. The last pair ends at 1.4 s, within the 1.5 s of the clip.
        tween(clod)
          .delay(0.18 + Math.floor(index / 2) * 0.36)
          .bezier(0.4, [
            { x: -10, y: 110 },
            { x: x + 10, y: 120 },
            { x, y: 16 },
          ])
          .to(0.1, { opacity: 0 })
          .start();
      });
    })
    .delay(1.5);

/** Node of a `DigSite`: the ground in section. */
export const DigGround = ({ hollows }: { hollows: number }) => (
  <node name="ground" size={[1600, 900]}>
    <DigSite _itemPrefab={reward} hollows={hollows} />
    <Pic path={`${SCENE}ground`} size={[1600, 900]} />
    <node name="finds" />
    <Pic
      name="pit"
      path={`${SCENE}pit`}
      size={[170, 130]}
      anchor={[0, 1]}
      {...onScreen(286, 300)}
    />
    <Puppy name="dog" scale={1.1} {...onScreen(670, 554)}>
      <Pic name="ingot" path="images/common/icon/res_1" size={[30, 30]} x={-22} y={20} />
    </Puppy>
    <node name="digger" {...onScreen(366, 398)}>
      <Pic
        name="spade"
        path={`${SCENE}spade`}
        size={[60, 230]}
        anchor={[0.5, 1 - 110 / 230]}
        {...FIST}
      />
      <Kid scale={0.74} />
    </node>
    <node name="animation" {...onScreen(300, 320)}>
      <Animator motions={{ QT198: throwEarth }} />
      {CLODS.map(() => (
        <Pic path={`${SCENE}clod`} size={[22, 19]} />
      ))}
    </node>
    <node name="found" size={[64, 64]}>
      <Sprite sizing="custom" />
    </node>
    <Spoken {...onScreen(414, 156)} />
    <LowerEdge y={-290} />
  </node>
);
