import { useState } from 'react';
import { FormPicker } from '#/components/composite';
import type { SupportTopic } from '#/core/records';

interface TopicPickerProps {
  fieldName: string;
  topics: SupportTopic[];
  /** Asks for the topics where there are none yet. The list then opens by itself. */
  onMissing?: () => void;
}

/** What a message to the support staff is about. */
export function TopicPicker({ topics, onMissing, ...field }: TopicPickerProps) {
  const [isOpen, setIsOpen] = useState(false);
  const isMissing = topics.length === 0;
  return (
    <FormPicker
      {...field}
      placeholder="select_topic"
      items={topics.map(({ id, name }) => ({ label: name, value: id }))}
      open={isOpen && !isMissing}
      setOpen={(open) => {
        setIsOpen(open);
        if (open && isMissing) onMissing?.();
      }}
    />
  );
}
