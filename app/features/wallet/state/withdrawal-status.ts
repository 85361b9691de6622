import type { WalletTransaction } from '#/core/records';

/** How far a withdrawal has come, as a key of the namespace "wallet". */
export function withdrawalStatus({
  rejected,
  approved,
  completed,
}: NonNullable<WalletTransaction['withdrawalRequest']> = {}) {
  if (rejected) return 'rejected';
  if (!approved) return 'pending';
  return completed ? 'processed' : 'in_progress';
}
