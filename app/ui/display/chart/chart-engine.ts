/** Brings the drawing library, or what the charts need of it: loaded with the first chart. */
import { BarChart, PieChart, TreemapChart } from 'echarts/charts';
import { GridComponent, TooltipComponent } from 'echarts/components';
import { init, use } from 'echarts/core';
import { SVGRenderer } from 'echarts/renderers';

use([BarChart, GridComponent, PieChart, SVGRenderer, TooltipComponent, TreemapChart]);

export const createChart = (element: HTMLElement) => init(element, undefined, { renderer: 'svg' });
