import { useNavigation, useRoute } from '@react-navigation/native';
import { View } from 'react-native';
import { Page } from '@/ui/page/Page';
import { Picture } from '@/ui/pictures/Picture';
import { pictures } from '@/ui/pictures/pictures';

const readable = (routeName: string) => routeName.replace(/Screen$/, '').replace(/(?!^)([A-Z])/g, ' $1');

/** Stands where a page is still to come. */
export function PlaceholderScreen() {
  const { name } = useRoute();
  const isTab = useNavigation().getParent() !== undefined;
  return (
    <Page title={isTab ? undefined : readable(name)}>
      <View style={{ flex: 1, alignItems: 'center', justifyContent: 'center' }}>
        <Picture source={pictures.smallIcon} style={{ width: 120, height: 120 }} />
      </View>
    </Page>
  );
}
