import { Animator, BentPicture, type PrefabContent, Sprite } from '@/engine';
import type { Place, Size } from '@/theme/place';
import { LivingLady } from './LivingLady';

interface LadyPictureProps extends Place {
  size?: Size;
  children?: PrefabContent;
}

/**
 * Animated picture of a lady. A sprite or an animator holds the picture, a `LivingLady` moves it.
 */
export const LadyPicture = ({ size = [460, 660], children, ...place }: LadyPictureProps) => (
  <node size={size} {...place}>
    <Sprite sizing="custom" />
    <Animator />
    <LivingLady />
    <BentPicture />
    <node name="face">
      {['blink', 'joy'].map((mood) => (
        <node name={mood} size={[128, 104]}>
          <Sprite sizing="custom" />
        </node>
      ))}
    </node>
    {children}
  </node>
);
