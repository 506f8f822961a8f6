/*
 * Lists the rewards of a gift box under a description.
 */
import { GiftBoxOpenView } from '@/modules/store/GiftBoxOpenView';
import { Note, ScrollArea } from '@/theme';
import reward from './gift_reward';

/**
 * Five rewards of 92 with gaps of 14 take 516 of the 532.
 */
export default (
  <node name="open_gift_box" size={[560, 216]}>
    <GiftBoxOpenView _preRewardItem={reward} />
    <Note name="desc" size={20} y={84} />
    <ScrollArea name="body" size={[532, 160]} layout="rows" spacing={14} y={-22} />
  </node>
);
