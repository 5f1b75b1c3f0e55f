import { Text } from 'react-native';

export default function HelloWorld() {
  return <Text role="button">Hello world</Text>;
}
