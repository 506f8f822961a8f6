import { Pic } from '@/theme/Pic';
import { type JarLevel, STALL } from './levels';
import { TankJar } from './TankJar';

/** Common size of the pictures for a jar's parts, and the height of their middle above its feet. */
const PART = { size: [176, 190], y: 77 } as const;
const FACE = { size: [128, 118], x: 5, y: 67 } as const;
/** Size of the area that reacts to touches. */
const TOUCH = [146, 172] as const;

/** A jar whose feet stand at its place. */
export const JarBody = ({ level }: { level: JarLevel }) => (
  <node size={TOUCH} anchor={[0.5, 0.06]}>
    <TankJar />
    <Pic name="shadow" path={`${STALL}shadow`} {...PART} />
    <node name="body">
      <Pic path={`${STALL}whole/${level}`} {...PART} />
      <Pic name="face" path="" {...FACE} />
      <Pic name="hood" path={`${STALL}hood/${level}`} {...PART} />
    </node>
    <Pic name="rest" path="" active={false} {...PART} />
  </node>
);
