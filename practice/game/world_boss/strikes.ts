/*
 * Names the daily counters of boss strikes and works out from them how many are left.
 */
import { CommonConfig } from '@/core/config/CommonConfig';
import { FREE_STRIKES } from '@/rules/worldBoss';
import type { Player } from '../Player';

/** Names of the daily counters. */
export const STRUCK = 'boss strikes';
export const BOUGHT = 'boss strikes bought';
/**
 * Automatic strikes count under STRUCK as well, so this one does not lower what is left.
 */
export const AUTOMATIC = 'automatic boss strikes';

export function strikesLeft({ level, today }: Player): number {
  if (level < CommonConfig.TIGER_PRISON_PASS_OPEN_LEVEL) return 0;
  // With 2 bought and 1 struck, one more than the free number is left.
  return FREE_STRIKES + today.get(BOUGHT) - today.get(STRUCK);
}
