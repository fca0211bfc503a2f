import { NavigationContainer } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { act, render, waitFor } from '@testing-library/react';
import type { ComponentType } from 'react';
import { expect, it } from 'vitest';
import { startSandbox } from '@/tests/sandbox/startSandbox';
import { apiMap } from '@/framework/api/apiMap';
import type { GoodsIndexQuery } from '@/framework/api/records/goodsSearch';
import { Navigator } from '@/framework/navigation/Navigator';
import SearchResultScreen from '../SearchResultScreen';
import { showResults } from './showResults';

const sandbox = startSandbox();
const Stack = createStackNavigator();
const Empty = () => null;

it('searches for the new words alone, whatever the results were opened with', async () => {
  const asked: GoodsIndexQuery[] = [];
  sandbox.answer(apiMap.item.getEsItemList, (query) => {
    asked.push(query as GoodsIndexQuery);
    return { items: [], total: 0, page: 1, pageSize: 20, pageCount: 0 };
  });
  render(
    <NavigationContainer ref={Navigator.stackNavigation}>
      <Stack.Navigator screenOptions={{ animation: 'none', headerShown: false }}>
        <Stack.Screen name="ROUTES_MAIN" component={Empty} />
        <Stack.Screen name="ROUTES_SEARCH_RESULT" component={SearchResultScreen as unknown as ComponentType} />
        <Stack.Screen name="ROUTES_SEARCH_ENTRY" component={Empty} />
      </Stack.Navigator>
    </NavigationContainer>,
  );
  const move = async (step: () => unknown): Promise<void> => {
    await act(async () => {
      await step();
    });
    Navigator.onTransitionEnd();
  };
  const searchAnew = async (type: 'goods' | 'shop', keyword: string): Promise<void> => {
    await move(() => Navigator.to('ROUTES_SEARCH_ENTRY', { type, keyword: '' }));
    await move(() => showResults({ type, keyword }));
  };
  await move(() => Navigator.to('ROUTES_SEARCH_RESULT', { type: 'goods', keyword: '', selectRecommendCateId: 16 }));
  await waitFor(() => expect(asked.at(-1)?.cateIds).toEqual(['16']));
  await searchAnew('shop', '小美');
  await searchAnew('goods', '牛仔裤');
  await waitFor(() => expect(asked.at(-1)?.keyword).toBe('牛仔裤'));
  expect(asked.at(-1)?.cateIds).toBeUndefined();
});
