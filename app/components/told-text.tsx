import { useTranslation } from '#/i18n/use-translation';
import { useTold } from '#/platform/use-told';
import { T, type TProps } from './text';
import { useInFront } from './use-in-front';

/**
 * A text that comes up by itself: a refusal, an outcome. Phones say it at once. Browsers do so if it has the role "alert" or
 * "status", or stands in something that has it.
 */
export function ToldText(props: TProps) {
  const { title, intlType, value, value2, value3 } = props;
  const t = useTranslation(intlType);
  useTold(t(title ?? undefined, { value, value2, value3 }), useInFront());
  return <T {...props} />;
}
