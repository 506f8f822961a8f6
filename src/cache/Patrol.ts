/*
 * Mirrors the player's patrol numbers: every S_2_C_PATROL_INFO overwrites the three fields
 * together. They are 0 until the first message, and no event is emitted here, so readers must look
 * for themselves.
 */
import { Protocol } from '@/network/protocol/Protocol';
import type { Protocol_S2C_PatrolInfo } from '@/network/protocol/ProtocolPatrol';
import { Model } from './Model';

/** Patrols through the city. */
export class Patrol extends Model {
  quality = 0;
  refreshCount = 0;
  /** Attacks of today. */
  atkCount = 0;

  constructor() {
    super('Patrol');
    this.hear(Protocol.S_2_C_PATROL_INFO, this._onPatrolInfo);
  }

  private _onPatrolInfo({ quality, refreshCount, atkCount }: Protocol_S2C_PatrolInfo): void {
    this.quality = quality;
    this.refreshCount = refreshCount;
    this.atkCount = atkCount;
  }
}
