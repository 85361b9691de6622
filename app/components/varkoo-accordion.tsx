import { useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { Colors } from '#/theme/colors';
import { AccordionSection } from './accordion-section';
import { useRadioButton } from './selection-hooks';
import { T } from './text';

interface RowProps {
  title: string;
  body: string;
  /** Whether this row was the last one pressed. */
  expand: boolean;
  onPress: () => void;
}

function Row({ title, body, expand, onPress }: RowProps) {
  const [unfolded, setUnfolded] = useState(false);
  // A press on another row takes `expand` away, and so closes this one.
  const open = expand && unfolded;
  const press = () => {
    setUnfolded(!open);
    onPress();
  };
  return (
    <AccordionSection
      title={title}
      open={open}
      titleContainerStyle={styles.titleRow}
      innerBodyContainerStyle={styles.innerBody}
      onPress={press}
    >
      <T title={body} />
    </AccordionSection>
  );
}

/** Two rows of which one is open at a time. */
export function VarkooAccordion(_: { accordionData?: unknown }) {
  const [chosen, choose] = useRadioButton({ listItem1: false, listItem2: false });
  return (
    <ScrollView>
      <Row
        title="title"
        body="help"
        expand={chosen.listItem1}
        onPress={() => choose({ type: 'listItem1' })}
      />
      <Row
        title="title 2"
        body="help2"
        expand={chosen.listItem2}
        onPress={() => choose({ type: 'listItem2' })}
      />
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  titleRow: { height: 'auto', backgroundColor: Colors.lightGrey, borderColor: Colors.background },
  innerBody: { padding: 5 },
});
