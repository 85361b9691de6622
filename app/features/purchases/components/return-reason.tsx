import { T } from '#/components/basic';
import { returnProductOptions } from '#/core/base/constants';

/**
 * Why a buyer returns an item, in the reader's language. The marketplace keeps the English words of a reason, in
 * whichever language the buyer chose it.
 */
export function ReturnReason({ reason }: { reason?: string }) {
  const known = returnProductOptions.find(({ value }) => value === reason);
  return <T isPlain={!known} title={known?.title ?? reason} intlType="product" />;
}
