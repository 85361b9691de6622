import { SortByItem } from '#/components/composite';

interface IssueOptionsProps {
  /** Keys of the namespace "sell". */
  selected: readonly string[];
  onToggle: (issue: string) => void;
}

const issues = ['missing_button', 'manufacturer_defect', 'cut', 'color_fade', 'other'];

/** What can be wrong with a used item. */
export const IssueOptions = ({ selected, onToggle }: IssueOptionsProps) =>
  issues.map((issue) => (
    <SortByItem
      key={issue}
      title={issue}
      intlType="sell"
      isChecked={selected.includes(issue)}
      onPress={() => onToggle(issue)}
    />
  ));
