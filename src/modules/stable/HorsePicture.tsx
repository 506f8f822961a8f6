import { Animator, BentPicture, Sprite } from '@/engine';
import type { Place } from '@/theme/place';
import { LivingHorse } from './LivingHorse';

/** The size of a horse's picture. */
export const HORSE = { width: 640, height: 540 } as const;

/** A living horse: its `LivingHorse` shows which. */
export const HorsePicture = ({ name = 'horseAni', ...place }: Place) => (
  <node name={name} size={[HORSE.width, HORSE.height]} {...place}>
    <Sprite sizing="custom" />
    <Animator />
    <LivingHorse />
    <BentPicture />
  </node>
);
