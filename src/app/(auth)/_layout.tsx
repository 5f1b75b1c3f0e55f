import { Stack } from 'expo-router';
import { Colors } from '@/ui/theme';

export default function AuthLayout() {
  return <Stack screenOptions={{ headerShown: false, contentStyle: { backgroundColor: Colors.light.background } }} />;
}
