import { Button, type PrefabContent } from '@/engine';
import { GreenButton, Heading, INK, Part, Plate, Text } from '@/theme';

interface LockedBarProps {
  name: string;
  height: number;
  /** Distance of the lock from the upper edge. */
  lockAt: number;
  children?: PrefabContent;
}

/** Board that slides out to the right; positions count from the middle of its upper edge. */
export const LockedBarBoard = ({ name, height, lockAt, children }: LockedBarProps) => (
  <node name={name}>
    <Part part="ui/kit/panelPlain" name="bg" size={[336, height]} anchor={[0.5, 1]} />
    <node name="btn" size={[44, 84]} x={-172} y={-height / 2}>
      <Plate size={[30, 64]} />
      <Part part="ui/kit/arrow" name="arrow" size={[15, 21]} />
      <Button />
    </node>
    {children}
    <node name="lockNode" y={-lockAt}>
      <Heading name="state" label="lockLb" text="#1427#" width={306} x={2} />
      <Text name="lockTime" color={INK.gold} align="right" x={148} />
      <GreenButton small name="lockBtn" size={[140, 50]} x={-76} y={-62} />
      <GreenButton small name="showBtn" text="#3535#" size={[140, 50]} x={78} y={-62} />
    </node>
  </node>
);
