import { useState } from 'react';
import { Pressable, View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';
import { PressReach } from './press-reach';
import { T } from './text';

interface TextAccordionProps {
  /** Keys of the dictionary. */
  heading: string;
  description: string;
  container?: StyleProp<ViewStyle>;
  headingContainerStyle?: StyleProp<ViewStyle>;
  descriptionContainerStyle?: StyleProp<ViewStyle>;
  /** Replaces the heading's style, and the one below that of the description. */
  headingTextStyle?: StyleProp<TextStyle>;
  descriptionTextStyle?: StyleProp<TextStyle>;
}

/** A heading that shows and hides its description. */
export function TextAccordion({
  heading,
  description,
  container,
  headingContainerStyle,
  descriptionContainerStyle,
  headingTextStyle,
  descriptionTextStyle,
}: TextAccordionProps) {
  const [open, setOpen] = useState(false);
  return (
    <View style={container}>
      <Pressable role="button" aria-expanded={open} onPress={() => setOpen(!open)}>
        <View style={headingContainerStyle}>
          <T title={heading} style={headingTextStyle} />
        </View>
        <PressReach by={14} aside={0} />
      </Pressable>
      {open && (
        <View style={descriptionContainerStyle}>
          <T title={description} style={descriptionTextStyle} />
        </View>
      )}
    </View>
  );
}
