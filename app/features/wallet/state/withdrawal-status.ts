import type { WalletTransaction } from '#/core/records';

/** How far a withdrawal has come, as a key of the namespace "wallet". */
export function withdrawalStatus(request: WalletTransaction['withdrawalRequest']) {
  const { rejected, approved, completed } = request ?? {};
  if (rejected) return 'rejected';
  if (!approved) return 'pending';
  return completed ? 'processed' : 'in_progress';
}
