import { useTranslation } from '#/i18n/use-translation';
import { useTold } from '#/platform/use-told';
import { T, type TProps } from './text';
import { useInFront } from './use-in-front';

export interface ToldTextProps extends TProps {
  /** The form is being sent again while its last refusal still shows. If it shows afterwards, too, it is said again. */
  isSending?: boolean;
}

/**
 * A text that comes up by itself: a refusal, an outcome. Phones say it at once. Browsers do so if it has the role "alert" or
 * "status", or stands in something that has it.
 */
export function ToldText({ isSending = false, ...text }: ToldTextProps) {
  const { title, intlType, value, value2, value3 } = text;
  const t = useTranslation(intlType);
  const said = t(title ?? undefined, { value, value2, value3 });
  useTold(isSending ? undefined : said, useInFront());
  return <T {...text} />;
}
