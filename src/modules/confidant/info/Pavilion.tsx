/*
 * Builds the pond scene from layers, listed from the background through lotus plants and pavilion
 * to curtains and fireflies. Places are given in screen coordinates and converted for the node,
 * while small components attached to the layers supply the movement.
 */
import { onScreen } from '@/core/common/onScreen';
import { BentPicture, Picture } from '@/engine';
import { Wave } from '@/theme';
import { Pic } from '@/theme/Pic';
import type { Place } from '@/theme/place';
import { CURTAIN, LOTUS, LOTUS_ROOT, LOTUS_SIZE } from '../lotusPlaces';
import { Fireflies } from './Fireflies';
import { LivingCurtain } from './LivingCurtain';

const SCENE = 'ui/scenes/confidant';
const SCREEN = [1600, 900] as const;

/**
 * Resting places on the screen. The component above them reads the converted positions once on
 * loading and sways each light around its own, with a delay that grows with its index.
 */
const FLIES = [
  [342, 438],
  [380, 502],
  [334, 537],
  [398, 493],
  [456, 388],
  [738, 433],
  [868, 482],
  [850, 540],
  [788, 398],
  [704, 512],
] as const;

/**
 * The given x is the outer edge, so the centre lies half a width inward. The right curtain is
 * mirrored, which puts its tied side at the right as well.
 */
const Curtain = ({ x, isRight = false }: { x: number; isRight?: boolean }) => (
  <node
    size={CURTAIN.size}
    scale={[isRight ? -1 : 1, 1]}
    {...onScreen(x + ((isRight ? -1 : 1) * CURTAIN.size[0]) / 2, CURTAIN.top + CURTAIN.size[1] / 2)}
  >
    <Picture sizing="custom" path={`${SCENE}/curtain`} />
    <LivingCurtain />
    <BentPicture />
  </node>
);

/** Pavilion by the lotus pond; "sceneSpr" is its background. */
export const Pavilion = ({ scene = '', ...place }: Place & { scene?: string }) => (
  <node size={SCREEN} {...place}>
    <Pic name="sceneSpr" path={scene} size={SCREEN} />
    {LOTUS.map(({ x, scale }, index) => (
      <Pic
        path={`${SCENE}/lotus/${index}`}
        size={LOTUS_SIZE}
        anchor={[0.5, 0]}
        {...onScreen(x, LOTUS_ROOT)}
      >
        <Wave by={1.5} every={4 + Math.abs(scale)} />
      </Pic>
    ))}
    <Pic path={`${SCENE}/pavilion`} size={SCREEN} />
    <Curtain x={CURTAIN.left} />
    <Curtain x={CURTAIN.right} isRight />
    <node name="fireflies">
      <Fireflies />
      {FLIES.map(([x, y]) => (
        <Pic path={`${SCENE}/firefly`} size={[30, 30]} {...onScreen(x, y)} />
      ))}
    </node>
  </node>
);
